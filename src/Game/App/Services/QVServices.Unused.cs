namespace Zuvivi.App;

// Members of the agreed interface that the game itself doesn't use.
public static partial class QVServices
{
    public static IStartupLogging GetStartupLogging => ServiceLocator.Find<IStartupLogging>(static () => new QVStartupLogging());

    public static void OnCRMRedeemGiftSuccess()
    {
    }

    public static void OnCRMRedeemGiftFail()
    {
    }
}
