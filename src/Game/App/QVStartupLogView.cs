namespace Zuvivi.App;

/// <summary>The labels on the loader screen.</summary>
public sealed class QVStartupLogView : Component
{
    [Authored] public Label? UserIdLabel { get; set; }

    [Authored] public Label? VersionLabel { get; set; }

    [Authored] public Label? LogLabel { get; set; }

    public void DisplayUserId(string userid) => Set(UserIdLabel, userid);

    public void DisplayAppVersion(string version) => Set(VersionLabel, version);

    public void Log(string message) => Set(LogLabel, message);

    private static void Set(Label? label, string text)
    {
        if (label.Exists())
            label!.Text = text;
    }
}
