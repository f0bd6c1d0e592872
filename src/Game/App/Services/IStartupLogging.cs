namespace Zuvivi.App;

/// <summary>Shows the current start-up step on the loader screen.</summary>
public interface IStartupLogging
{
    void DisplayUserId(string userid);

    void DisplayAppVersion(string version);

    void Log(string message);
}
