namespace Zuvivi.Desktop.Scenes;

/// <summary>Panels alone, over a piece of garden, as the game opens them. "--language de" shows them in another language.</summary>
internal static class PanelScenes
{
    public static readonly Dictionary<string, Action> All = new()
    {
        ["popup1"] = () => UIManager.Show(ModalGeneric1ButtonDefinition.Presets.Simple1Button(
            LocalizedText.Dialog_PurchaseFail_NoPurchaseMode_Title, LocalizedText.Dialog_PurchaseFail_NoPurchaseMode_Body)),
        ["popup2"] = () => UIManager.Show(ModalGeneric2ButtonDefinition.Presets.Simple2Button(
            LocalizedText.Get("UI/Archive/Delete_Archive_1"), LocalizedText.Get("UI/Archive/Delete_Archive_2"), LocalizedText.Get("UI/Archive/Delete_Archive_3"), true)),
        ["popup-scroll"] = () => UIManager.Show(ModalGeneric1ButtonDefinition.Presets.Scrollable1Button(
            LocalizedText.Get("Script/ErrorReport_Tittle"), string.Join("\n\n", Enumerable.Repeat(LocalizedText.Get("UI/Archive/Delete_Archive_2"), 9)))),
        ["popup-small"] = () => UIUtil.ShowFeedbackDialog(""),
        ["popup-double"] = () => UIManager.Show(new UIPanelData_CommonPopupDoubleBtn(
            LocalizedText.Android_BackExitConfirm_Header, LocalizedText.Android_BackExitConfirm_Body, UIBtnType.Red, LocalizedText.Button_Exit,
            UIBtnType.Blue_WithGem, LocalizedText.Button_Cancel)),
        ["fog-goal"] = () => UIManager.Instance?.OpenUIPanel(
            new ModalDefinition_GoalFogInfo("3 / 10", LocalizedText.Get("Goal/Fog").Replace("{#}", "10", StringComparison.Ordinal), LocalizedText.Get("UI/Challenge/ElfPower"))),
        ["fog-ways"] = () => UIManager.Instance?.OpenUIPanel("UIPanel_GoalFogInfoSubInfo"),
        ["fog-cloud"] = () => UIManager.Instance?.OpenUIPanel(
            new UIPanelData_OpenMysteriousCloud(true, 25, null, LocalizedText.KeyCloudUnlock, LocalizedText.KeyCloudUnlockText)),
    };

    public static void Open(Action show)
    {
        new SceneObject("Board scene").Add<BoardScene>();
        Camera.Main?.LayerMask = Layers.Mask("Default", "World");
        AssetMap.Load();
        UIManager.Create();
        show();
    }
}
