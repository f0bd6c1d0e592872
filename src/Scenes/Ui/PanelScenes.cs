using Zuvivi.Publisher;

namespace Zuvivi.Scenes;

/// <summary>Panels alone, over a piece of garden, as the game opens them. "--language de" shows them in another language.</summary>
internal static class PanelScenes
{
    private static MatchObjectDefinition Flower => MatchObjectDefinition.GetDefinition("Dreamflower_4")!;

    [Scene("popup1", Backdrop.Garden)]
    public static void Popup1() =>
        UIManager.Show(
            ModalGeneric1ButtonDefinition.Presets.Simple1Button(
                LocalizedText.Dialog_PurchaseFail_NoPurchaseMode_Title,
                LocalizedText.Dialog_PurchaseFail_NoPurchaseMode_Body
            )
        );

    [Scene("popup1-item", Backdrop.Garden)]
    public static void Popup1Item() =>
        UIManager.Show(
            ModalGeneric1ButtonDefinition.Presets.Simple1Button(
                Flower.Name,
                Flower.DescriptionShort_Base,
                LocalizedText.Button_Okay,
                true,
                Flower,
                true,
                null
            )
        );

    [Scene("popup1-three-items", Backdrop.Garden)]
    public static void Popup1ThreeItems() =>
        UIManager.Show(
            ModalGeneric3ButtonDefinition.Presets.Simple2Button(
                LocalizedText.Get("Dialogs/Level_UI_Reward"),
                Flower.DescriptionShort_Base,
                true,
                false,
                LocalizedText.Button_Okay,
                null,
                null,
                [new("gems", 15), new(Flower.TemplateName, 2), new("Life_Orb_3_Root", 1)],
                true
            )
        );

    [Scene("popup2", Backdrop.Garden)]
    public static void Popup2() =>
        UIManager.Show(
            ModalGeneric2ButtonDefinition.Presets.Simple2Button(
                LocalizedText.Get("UI/Archive/Delete_Archive_1"),
                LocalizedText.Get("UI/Archive/Delete_Archive_2"),
                LocalizedText.Get("UI/Archive/Delete_Archive_3"),
                true
            )
        );

    [Scene("popup2-item", Backdrop.Garden)]
    public static void Popup2Item() =>
        UIManager.Show(
            ModalGeneric2ButtonDefinition.Presets.Simple2Button(
                LocalizedText.Dialog_SellConfirm_Title.Replace("{0}", Flower.Name),
                LocalizedText.Dialog_SellConfirm_Body.Replace("{0}", Flower.Name).Replace("{AMOUNT}", "250"),
                LocalizedText.Button_Sell,
                LocalizedText.Button_Cancel,
                null,
                null,
                null,
                true,
                true,
                Flower,
                false
            )
        );

    [Scene("popup-scroll", Backdrop.Garden)]
    public static void PopupScroll() =>
        UIManager.Show(
            ModalGeneric1ButtonDefinition.Presets.Scrollable1Button(
                LocalizedText.Get("Script/ErrorReport_Tittle"),
                string.Join("\n\n", Enumerable.Repeat(LocalizedText.Get("UI/Archive/Delete_Archive_2"), 9))
            )
        );

    [Scene("popup-small", Backdrop.Garden)]
    public static void PopupSmall() => UIUtil.ShowFeedbackDialog("");

    [Scene("popup-price", Backdrop.Garden)]
    public static void PopupPrice() =>
        UIManager.Show(
            new UIPanelData_CommonPopupSmall(
                LocalizedText.Get("Script/UnlockAsk"),
                LocalizedText.Get("Script/Dialog_ConfirmUnlock_Body").Replace("{0}", Flower.Name),
                UIBtnType.Green,
                "25",
                isCurrency: true,
                currencyID: CurrencyID.Premium
            )
        );

    [Scene("popup-double", Backdrop.Garden)]
    public static void PopupDouble() =>
        UIManager.Show(
            new UIPanelData_CommonPopupDoubleBtn(
                LocalizedText.Android_BackExitConfirm_Header,
                LocalizedText.Android_BackExitConfirm_Body,
                UIBtnType.Red,
                LocalizedText.Button_Exit,
                UIBtnType.Blue_WithGem,
                LocalizedText.Button_Cancel
            )
        );

    [Scene("quit-unsaved", Backdrop.Garden)]
    public static void QuitUnsaved() => Game.ShowQuitUnsavedPopup(null);

    [Scene("buy", Backdrop.Garden)]
    public static void Buy() => new ServiceScreen().AskToBuy(new OrderQuestion("", 5, 12, DateTime.UnixEpoch), static _ => { });

    [Scene("confirm-purchase", Backdrop.Garden)]
    public static void ConfirmPurchase() =>
        UIManager.Show(
            new ModalConfirmPurchaseDefinition(
                LocalizedText.Get("Script/UnlockAsk"),
                LocalizedText.Get("Script/Dialog_ConfirmUnlock_Body").Replace("{0}", Flower.Name),
                CurrencyID.Premium,
                25,
                true,
                true,
                Flower,
                true,
                null,
                null
            )
        );

    [Scene("intermission", Backdrop.Garden, NoCloseButton = true)]
    public static void Intermission() => new ServiceScreen().ShowIntermission("", static _ => { });

    [Scene("folder", Backdrop.Garden)]
    public static void Folder() =>
        new ServiceScreen().PickFolder("", static path => UIUtil.ShowSimpleTipDialog("Folder", TextMarkup.Escape(path ?? "none")));

    [Scene("popup-blur", Backdrop.Garden)]
    public static void PopupBlur()
    {
        Camera.Main!.Object.Add<GaussianBlurEffect>().Enabled = false;
        Resources.Load<SceneObject>("UIPanel_CommonPopupSmall")!.Get<PopupUIBase>()!.useBlur = true;
        UIUtil.ShowFeedbackDialog("");
    }

    [Scene("upgrade", Backdrop.Garden)]
    public static void Upgrade() =>
        UIManager.Instance?.OpenUIPanel(
            new UpgradeConfirmationDefinition(
                Flower,
                Flower.ChainObj!.GetNextAfter(Flower)!,
                MatchObjectDefinition.GetDefinition("Life_Orb_1_Root"),
                3,
                25
            )
        );

    [Scene("item-info", Backdrop.Garden)]
    public static void ItemInfo() => UIUtil.ShowDrawnObjectInfoWindow(Flower);

    [Scene("rewards", Backdrop.Garden)]
    public static void Rewards() => RewardListPanel.Show();

    [Scene("kit-pieces", Backdrop.Garden)]
    public static void KitPieces() => KitPiecesPanel.Show();

    [Scene("kit-sold-out", Backdrop.Garden)]
    public static void KitSoldOut() => KitPiecesPanel.ShowSoldOut();

    [Scene("fog-goal")]
    public static void FogGoal() =>
        UIManager.Instance?.OpenUIPanel(
            new ModalDefinition_GoalFogInfo(
                "3 / 10",
                LocalizedText.Get("Goal/Fog").Replace("{#}", "10", StringComparison.Ordinal),
                LocalizedText.Get("UI/Challenge/ElfPower")
            )
        );

    [Scene("fog-ways")]
    public static void FogWays() => UIManager.Instance?.OpenUIPanel("UIPanel_GoalFogInfoSubInfo");

    [Scene("fog-lock", Backdrop.Garden)]
    public static void FogLock() => UIManager.Instance?.OpenUIPanel("UIPanel_CloudLockInfo", UILayer.Popup);

    [Scene("fog-cloud", Backdrop.Garden)]
    public static void FogCloud() =>
        UIManager.Instance?.OpenUIPanel(
            new UIPanelData_OpenMysteriousCloud(true, 25, null, LocalizedText.KeyCloudUnlock, LocalizedText.KeyCloudUnlockText)
        );
}
