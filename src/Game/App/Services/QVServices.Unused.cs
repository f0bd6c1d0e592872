namespace Zuvivi.App;

// The game itself doesn't call these.
public static partial class QVServices
{
    /// <summary>The small key-value store for settings, flags and counters.</summary>
    public static IPersistencyService GetDB => PersistencyService.Instance;

    public static IStartupLogging GetStartupLogging => ServiceLocator.Find<IStartupLogging>(static () => new QVStartupLogging());

    public static void OnCRMRedeemGiftSuccess() { }

    public static void OnCRMRedeemGiftFail() { }
}
