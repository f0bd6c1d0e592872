namespace Zuvivi.App;

/// <summary>The labels on the loader screen.</summary>
public sealed class QVStartupLogView : Component
{
    [Authored]
    public Label? UserIdLabel { get; set; }

    [Authored]
    public Label? VersionLabel { get; set; }

    [Authored]
    public Label? LogLabel { get; set; }

    public void DisplayUserId(string userid) => UserIdLabel.SetText(userid);

    public void DisplayAppVersion(string version) => VersionLabel.SetText(version);

    public void Log(string message) => LogLabel.SetText(message);
}
