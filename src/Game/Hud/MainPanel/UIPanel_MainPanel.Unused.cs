namespace Zuvivi.Hud;

// The game itself doesn't call these.
public sealed partial class UIPanel_MainPanel
{
    public static void ShowOrHideEventCountDownBtn() => HudButtons.Find("EventCountDown").Refresh();

    public static void SetObjBarOffsetInLevel() => HudButtons.RefreshPlaces();

    public static void ResetPosition_RightPip_RightBottomMiddle() => HudButtons.Find("Btn_Shop").Refresh();

    public static void ShowOrHideLogInBtn() => LoginRewardSystem.Instance.ShowOrHideBtn();

    public static void ShowOrHideCumulativePaymentBtn() => CumulativePaymentManager.Instance.ShowOrHideBtn();

    public static void ShowOrHideDiamondDepleteBtn() => DiamondDepleteManager.Instance.ShowOrHideBtn();

    public static void RefreshHalloweenBtnState() => HalloweenPackManager.Instance.ShowOrHideBtn();
}
