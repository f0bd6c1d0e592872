using Zuvivi.Publisher;

namespace Zuvivi.Desktop.Scenes;

/// <summary>Panels alone, over a piece of garden, as the game opens them. "--language de" shows them in another language.</summary>
internal static class PanelScenes
{
    public static readonly Dictionary<string, Action> All = new()
    {
        ["popup1"] = () => UIManager.Show(ModalGeneric1ButtonDefinition.Presets.Simple1Button(
            LocalizedText.Dialog_PurchaseFail_NoPurchaseMode_Title, LocalizedText.Dialog_PurchaseFail_NoPurchaseMode_Body)),
        ["popup1-item"] = () => UIManager.Show(ModalGeneric1ButtonDefinition.Presets.Simple1Button(
            Flower.Name, Flower.DescriptionShort_Base, LocalizedText.Button_Okay, true, Flower, true, null)),
        ["popup2"] = () => UIManager.Show(ModalGeneric2ButtonDefinition.Presets.Simple2Button(
            LocalizedText.Get("UI/Archive/Delete_Archive_1"), LocalizedText.Get("UI/Archive/Delete_Archive_2"), LocalizedText.Get("UI/Archive/Delete_Archive_3"), true)),
        ["popup2-item"] = () => UIManager.Show(ModalGeneric2ButtonDefinition.Presets.Simple2Button(
            LocalizedText.Dialog_SellConfirm_Title.Replace("{0}", Flower.Name), LocalizedText.Dialog_SellConfirm_Body.Replace("{0}", Flower.Name).Replace("{AMOUNT}", "250"),
            LocalizedText.Button_Sell, LocalizedText.Button_Cancel, null, null, null, true, true, Flower, false)),
        ["popup-scroll"] = () => UIManager.Show(ModalGeneric1ButtonDefinition.Presets.Scrollable1Button(
            LocalizedText.Get("Script/ErrorReport_Tittle"), string.Join("\n\n", Enumerable.Repeat(LocalizedText.Get("UI/Archive/Delete_Archive_2"), 9)))),
        ["popup-small"] = () => UIUtil.ShowFeedbackDialog(""),
        ["popup-price"] = () => UIManager.Show(new UIPanelData_CommonPopupSmall(
            LocalizedText.Get("Script/UnlockAsk"), LocalizedText.Get("Script/Dialog_ConfirmUnlock_Body").Replace("{0}", Flower.Name),
            UIBtnType.Green, "25", isCurrency: true, currencyID: CurrencyID.Premium)),
        ["popup-double"] = () => UIManager.Show(new UIPanelData_CommonPopupDoubleBtn(
            LocalizedText.Android_BackExitConfirm_Header, LocalizedText.Android_BackExitConfirm_Body, UIBtnType.Red, LocalizedText.Button_Exit,
            UIBtnType.Blue_WithGem, LocalizedText.Button_Cancel)),
        ["buy"] = () => new ServiceScreen().AskToBuy(new OrderQuestion("", 5, 12, DateTime.UnixEpoch), static _ => { }),
        ["intermission"] = () => new ServiceScreen().ShowIntermission("", static _ => { }),
        ["folder"] = () => new ServiceScreen().PickFolder("", static path => UIUtil.ShowSimpleTipDialog("Folder", TextMarkup.Escape(path ?? "none"))),
        ["popup-blur"] = () =>
        {
            Camera.Main!.Object.Add<GaussianBlurEffect>().Enabled = false;
            Resources.Load<SceneObject>("UIPanel_CommonPopupSmall")!.Get<PopupUIBase>()!.useBlur = true;
            UIUtil.ShowFeedbackDialog("");
        },
        ["upgrade"] = () => UIManager.Instance?.OpenUIPanel(
            new UpgradeConfirmationDefinition(Flower, Flower.ChainObj!.GetNextAfter(Flower)!, MatchObjectDefinition.GetDefinition("Life_Orb_1_Root"), 3, 25)),
        ["item-info"] = () => UIUtil.ShowDrawnObjectInfoWindow(Flower),
        ["rewards"] = RewardListPanel.Show,
        ["tabs"] = TabPanel.Show,
        ["fog-goal"] = () => UIManager.Instance?.OpenUIPanel(
            new ModalDefinition_GoalFogInfo("3 / 10", LocalizedText.Get("Goal/Fog").Replace("{#}", "10", StringComparison.Ordinal), LocalizedText.Get("UI/Challenge/ElfPower"))),
        ["fog-ways"] = () => UIManager.Instance?.OpenUIPanel("UIPanel_GoalFogInfoSubInfo"),
        ["fog-lock"] = () => UIManager.Instance?.OpenUIPanel("UIPanel_CloudLockInfo", UILayer.Popup),
        ["fog-cloud"] = () => UIManager.Instance?.OpenUIPanel(
            new UIPanelData_OpenMysteriousCloud(true, 25, null, LocalizedText.KeyCloudUnlock, LocalizedText.KeyCloudUnlockText)),
    };

    private static MatchObjectDefinition Flower => MatchObjectDefinition.GetDefinition("Dreamflower_4")!;

    public static void Open(Action show)
    {
        new SceneObject("Board scene").Add<BoardScene>();
        Camera.Main?.LayerMask = Layers.Mask("Default", "World");
        AssetMap.Load();
        Globals.Init();
        HomeScene.LoadItems();
        UIManager.Create();
        show();
    }
}
