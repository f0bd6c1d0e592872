namespace Zuvivi.App;

// The game itself doesn't call these.
public static partial class QVServices
{
    public static IStartupLogging GetStartupLogging => ServiceLocator.Find<IStartupLogging>(static () => new QVStartupLogging());

    public static void OnCRMRedeemGiftSuccess() { }

    public static void OnCRMRedeemGiftFail() { }
}
