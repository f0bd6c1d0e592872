namespace Zuvivi.Hud;

// None of these decides anything: they ask the table of the HUD's buttons, or the feature that an icon belongs to.
public sealed partial class UIPanel_MainPanel
{
    public static void ShowOrHideFriendBtn() => HudButtons.Find("Btn_Friends").Refresh();

    public static void ShowOrHideEventCountDownBtn() => HudButtons.Find("EventCountDown").Refresh();

    public static void SetObjBarOffsetInLevel() => HudButtons.RefreshPlaces();

    public static void ResetPosition_RightPip_RightBottomMiddle() => HudButtons.Find("Btn_Shop").Refresh();

    public static void ShowOrHideLogInBtn() => LoginRewardSystem.Instance.ShowOrHideBtn();

    public static void ShowOrHideCumulativePaymentBtn() => CumulativePaymentManager.Instance.ShowOrHideBtn();

    public static void ShowOrHideDiamondDepleteBtn() => DiamondDepleteManager.Instance.ShowOrHideBtn();

    public static void RefreshHalloweenBtnState() => HalloweenPackManager.Instance.ShowOrHideBtn();

    public static void RefreshGiftBtn() => PackManager.ShowOrHideBtn();
}
