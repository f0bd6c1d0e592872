namespace Zuvivi.Scenes;

/// <summary>The player's settings.</summary>
internal static class SettingsScenes
{
    [Scene("settings")]
    public static void Settings() => UIManager.Instance?.OpenUIPanel("UIPanel_Setting");

    [Scene("language", Backdrop.Garden)]
    public static void Languages() => UIManager.Instance?.OpenUIPanel(
        new ModalGeneric1ButtonDefinition("UIPanel_ChooseLanguage").SetTexts(LocalizedText.Get("ScreenUI/Setting/Language"), ""));
}
