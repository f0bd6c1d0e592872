namespace Zuvivi.Scenes;

/// <summary>The dialogs of the cloud copy.</summary>
internal static class CloudScenes
{
    private static string AWhileAgo => TimeUtils.ToUtcTimeStr(TimeUtils.UtcNow.AddMinutes(-4));

    [Scene("cloud-settings", Backdrop.Garden)]
    public static void Settings() => UIManager.Instance!.OpenUIPanel(Modal_CloudSaveSettings.Template);

    [Scene("cloud-settings-linked", Backdrop.Garden)]
    public static void Linked() => ShowLink("");

    [Scene("cloud-settings-undecided", Backdrop.Garden)]
    public static void Undecided() => ShowLink(CloudCopyOffer.IsFromElsewhere);

    [Scene("cloud-save-found", Backdrop.Garden)]
    public static void SaveFound() => ShowFound(false);

    [Scene("cloud-save-found-damaged", Backdrop.Garden)]
    public static void SaveFoundBesideDamage() => ShowFound(true);

    [Scene("cloud-upload-choice", Backdrop.Garden)]
    public static void UploadChoice() =>
        UIManager.Show(new CloudSaveMismatchPopupDefinition(CloudSaveMismatchPopupDefinition.Type.LOCAL_CHOICE, mismatch: null));

    [Scene("cloud-other-version", Backdrop.Garden)]
    public static void OtherVersion() =>
        Modal_CloudSaveVersionIncompatible.Show(
            new QVCloudSaveMismatch(
                new QVSaveMetaData(Session.Clock.LocalNow, 96, 710, "10.0.0", null),
                new QVSaveMetaData(Session.Clock.LocalNow.AddDays(-2), 120, 900, "10.2.0", null),
                []
            )
        );

    [Scene("cloud-save-name", Backdrop.Garden)]
    public static void SaveName() => UIManager.Show(new ModalDialog_SetCloudSaveName(null));

    [Scene("cloud-folder-path", Backdrop.Garden)]
    public static void FolderPath() => UIManager.Show(new FolderPathDefinition(static _ => { }));

    private static void ShowFound(bool isDamaged)
    {
        var copy = new Player_BaseInfo
        {
            total_stars = 120,
            camp_power = 900,
            last_time = AWhileAgo,
        };
        UIManager.Show(
            new CloudSaveMismatchPopupDefinition(CloudSaveMismatchPopupDefinition.Type.SAVE_FOUND, copy) { IsDamaged = isDamaged }
        );
    }

    private static void ShowLink(string problem)
    {
        var panel = (Modal_CloudSaveSettings)UIManager.Instance!.OpenUIPanel(Modal_CloudSaveSettings.Template)!;
        panel.StatusOfLink = () => ("/media/fern/stick/garden", problem, true, AWhileAgo);
    }
}
