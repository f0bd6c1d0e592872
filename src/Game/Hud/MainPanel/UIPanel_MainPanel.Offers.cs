namespace Zuvivi.Hud;

// Buttons of offers and daily rewards: each shows while its feature has something for the player.
public sealed partial class UIPanel_MainPanel
{
    private const int PowerForPayments = 10;
    private const int BlackFridayBadge = 2;
    private const int HalloweenPacks = 3;

    private HudOffer btn_logInReward = null!, btn_giftCenter = null!, btn_cumulativePayment = null!, btn_DiamondDeplete = null!;

    public SceneObject? btn_commonPack { get; private set; }

    public SceneObject? btn_dailyPass { get; private set; }

    public Common_IconBtn? btn_halloweenBtn { get; private set; }

    private static bool IsQuietHome => Game.InAHomeArea && !UI_TutorManager.Instance.IsTutoring();

    /// <param name="showPip">Kept for its callers: the feature knows.</param>
    public void ShowOrHideLogInBtn(bool isShow, bool showPip)
    {
        var newcomers = FreshmanRewardSystem.Instance;
        bool isShown = Game.InAHomeArea && isShow && HasLogInButton
            && (LevelDataManager.LevelData["Level_1_1"] is { EverCompleted: true } || !newcomers.IsFreshman || newcomers.CurrentShowDayIndex != 0);
        btn_logInReward.Show(isShown, newcomers.CheckIfShowPip);
        btn_logInReward.Icon?.SetIconNeedNetwork(!newcomers.IsFreshman);
        rightTopContainerGrid_InHome_01?.Reposition();
    }

    public void ShowOrHideFreshmanEnergyBtn(bool isShow, bool showPip) => ShowOrHideLogInBtn(isShow, false);

    public void ShowOrHideCumulativePaymentBtn(bool isShow, bool showPip)
    {
        var manager = CumulativePaymentManager.Instance;
        bool isShown = isShow && DrawnObject.TotalZuviviPower > PowerForPayments && NetworkHelper.isGetServerSuccess && IsQuietHome && manager.isOpen;
        btn_cumulativePayment.Show(isShown, manager.CheckIfShowPip, manager.EndTime);
        rightTopContainerGrid_InHome_01?.Reposition();
    }

    public void ShowOrHideDiamondDepleteBtn(bool isShow, bool showPip)
    {
        var manager = DiamondDepleteManager.Instance;
        bool isShown = isShow && NetworkHelper.isGetServerSuccess && IsQuietHome && manager.isOpen && DrawnObject.TotalZuviviPower >= manager.needElfPower;
        btn_DiamondDeplete.Show(isShown, manager.CheckIfShowPip, manager.EndTime);
        rightTopContainerGrid_InHome_01?.Reposition();
    }

    public void RefreshHalloweenBtnState(bool close)
    {
        var manager = HalloweenPackManager.Instance;
        var left = manager.GetCountDownTime();
        bool isShown = !close && manager.HasConfig && NetworkHelper.isGetServerSuccess && Game.InAHomeArea && manager.GetPackLevel() <= HalloweenPacks && left >= TimeSpan.Zero;
        btn_halloweenBtn.TrySetActive(isShown);
        if (isShown)
            btn_halloweenBtn.OrNone()?.SetInfo(false, UIUtil.GetFormatTime_BySecond_TwoUnit(left), manager.GetPackLevel() - 1, null);
    }

    public void RefreshGiftBtn()
    {
        btn_giftCenter.Show(Game.InAHomeArea && PackManager.GetGiftCenterState, static () => PackManager.GetGiftCenterPipState);
        if (btn_giftCenter.Button is { Active: true } button)
            BlackFridayManager.Instance.CreateBFLogo(button, true, BlackFridayBadge, BadgePlace(button));
        rightTopContainerGrid_InHome_01?.Reposition();
    }

    /// <summary>Where a badge sits on a button.</summary>
    public static Vector3 BadgePlace(SceneObject button) => button.GetBelow<Widget>(includeInactive: true) is { } widget ? new Vector3(-0.4f * widget.Width, 0.5f * widget.Height, 0) : default;

    private void FindOffers()
    {
        btn_logInReward = Offer("Btn_LogInReward");
        btn_giftCenter = Offer("Btn_GiftCenter");
        btn_cumulativePayment = Offer("Btn_CumulativePayment");
        btn_DiamondDeplete = Offer("Btn_DiamondDeplete");
        btn_commonPack = Offer("Icon_CommonPack").Button;
        btn_dailyPass = Offer("Btn_DailyPass").Button;
        btn_halloweenBtn = Offer("Icon_Halloween").Icon;

        HudOffer Offer(string name) => new(rightTopContainerGrid_InHome_01?.Object.FindChild(name));
    }

    /// <summary>A button with its red dot and its countdown.</summary>
    private sealed class HudOffer(SceneObject? button)
    {
        public SceneObject? Button => button.OrNone();

        public Common_IconBtn? Icon => Button?.Get<Common_IconBtn>();

        public void Show(bool isShown, Func<bool> hasNews, DateTime? end = null)
        {
            Button.TrySetActive(isShown);
            if (!isShown)
                return;
            Button?.Find("PIP")?.SetActive(hasNews());
            if (end is { } time)
                Button?.Find("CountDown/Label")?.Get<Label>().SetText(UIUtil.GetFormatTime_BySecond_TwoUnit(time - NetworkHelper.ServerUtc));
        }
    }
}
