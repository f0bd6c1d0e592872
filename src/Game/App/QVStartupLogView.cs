namespace Zuvivi.App;

/// <summary>The labels on the loader screen.</summary>
[Pending]
public sealed class QVStartupLogView : Component
{
    public void DisplayUserId(string userid)
    {
    }

    public void DisplayAppVersion(string version)
    {
    }

    public void Log(string message)
    {
    }
}
