namespace Zuvivi.App;

/// <summary>Shows on the loader screen what the start is about.</summary>
public interface IStartupLogging
{
    void DisplayUserId(string userid);

    void DisplayAppVersion(string version);

    void Log(string message);
}
