namespace Zuvivi.Scenes;

/// <summary>The player's settings.</summary>
internal static class SettingsScenes
{
    [Scene("settings")]
    public static void Settings() => UIManager.Instance?.OpenUIPanel("UIPanel_Setting");

    [Scene("language", Backdrop.Garden)]
    public static void Languages() =>
        UIManager.Instance?.OpenUIPanel(
            new ModalGeneric1ButtonDefinition("UIPanel_ChooseLanguage").SetTexts(LocalizedText.Get("ScreenUI/Setting/Language"), "")
        );

    [Scene("settings-level")]
    public static void InLevel() => UIManager.Instance?.OpenUIPanel("UIPanel_SettingInEvent");

    [Scene("settings-tip-overlap", Backdrop.Garden)]
    public static void OverlapTip() => UIPanel_SettingTip.Open(UIPanel_SettingTip.Overlap);

    [Scene("settings-tip-chains", Backdrop.Garden)]
    public static void ChainsTip() => UIPanel_SettingTip.Open(UIPanel_SettingTip.Combos);

    [Scene("no-purchase", Backdrop.Garden)]
    public static void NoPurchase() => UIManager.Instance?.OpenUIPanel("UIPanel_DisablePurchase");

    [Scene("no-purchase-code", Backdrop.Garden)]
    public static void NoPurchaseCode() => UIManager.Instance?.OpenUIPanel("UIPanel_DisablePurchaseToggle");

    [Scene("write-to-us", Backdrop.Garden)]
    public static void Feedback() => UIManager.Instance?.OpenUIPanel(UIPanel_Feedback.Template);

    [Scene("battery", Backdrop.Garden)]
    public static void Battery() => UIManager.Instance?.OpenUIPanel("UIPanel_Battery");
}
