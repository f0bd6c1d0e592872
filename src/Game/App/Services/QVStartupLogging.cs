namespace Zuvivi.App;

/// <summary>Hands the texts to the loader's labels while the loader stands.</summary>
public sealed class QVStartupLogging : AbstractService, IStartupLogging, IService
{
    private static QVStartupLogView? View => World.Current.FindFirst<QVStartupLogView>();

    public void DisplayUserId(string userid) => View?.DisplayUserId(userid);

    public void DisplayAppVersion(string version) => View?.DisplayAppVersion(version);

    public void Log(string message) => View?.Log(message);
}
