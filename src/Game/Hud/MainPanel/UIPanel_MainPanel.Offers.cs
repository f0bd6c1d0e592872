namespace Zuvivi.Hud;

// Buttons of offers and daily rewards: each shows while its feature has something for the player.
public sealed partial class UIPanel_MainPanel
{
    private const int BlackFridayBadge = 2;
    private const int HalloweenPacks = 3;

    public SceneObject btn_logInReward { get; private set; } = null!;

    public SceneObject btn_giftCenter { get; private set; } = null!;

    [SharesLife] public SceneObject btn_cumulativePayment { get; private set; } = null!;

    public SceneObject btn_DiamondDeplete { get; private set; } = null!;

    public SceneObject btn_commonPack { get; private set; } = null!;

    public SceneObject btn_dailyPass { get; private set; } = null!;

    public Common_IconBtn btn_halloweenBtn { get; private set; } = null!;

    private static bool IsQuietHome => Game.InAHomeArea && !UI_TutorManager.Instance.IsTutoring();

    public void ShowOrHideLogInBtn(bool isShow)
    {
        var newcomers = FreshmanRewardSystem.Instance;
        bool isShown = Game.InAHomeArea && isShow
            && (LevelDataManager.LevelData["Level_1_1"] is { EverCompleted: true } || !newcomers.IsFreshman || newcomers.CurrentShowDayIndex != 0);
        ShowOffer(btn_logInReward, isShown, newcomers.CheckIfShowPip);
        btn_logInReward.Get<Common_IconBtn>()!.SetIconNeedNetwork(!newcomers.IsFreshman);
        rightTopContainerGrid_InHome_01?.Reposition();
    }

    public void ShowOrHideCumulativePaymentBtn(bool isShow)
    {
        var manager = CumulativePaymentManager.Instance;
        ShowOffer(btn_cumulativePayment, isShow && IsQuietHome && manager.IsOnOffer, manager.CheckIfShowPip, manager.EndTime);
        rightTopContainerGrid_InHome_01?.Reposition();
    }

    public void ShowOrHideDiamondDepleteBtn(bool isShow)
    {
        var manager = DiamondDepleteManager.Instance;
        bool isShown = isShow && NetworkHelper.isGetServerSuccess && IsQuietHome && manager.isOpen && DrawnObject.TotalZuviviPower >= manager.needElfPower && Billing.MayOffer();
        ShowOffer(btn_DiamondDeplete, isShown, manager.CheckIfShowPip, manager.EndTime);
        rightTopContainerGrid_InHome_01?.Reposition();
    }

    public void RefreshHalloweenBtnState(bool close)
    {
        var manager = HalloweenPackManager.Instance;
        var left = manager.GetCountDownTime();
        bool isShown = !close && manager.HasConfig && Billing.MayOffer() && NetworkHelper.isGetServerSuccess && Game.InAHomeArea && manager.GetPackLevel() <= HalloweenPacks && left >= TimeSpan.Zero;
        btn_halloweenBtn.TrySetActive(isShown);
        if (isShown)
            btn_halloweenBtn.SetInfo(false, UIUtil.GetFormatTime_BySecond_TwoUnit(left), manager.GetPackLevel() - 1, null);
    }

    public void RefreshGiftBtn()
    {
        if (Game.InAHomeArea)
            PackManager.BringUpToDate();
        bool isShown = Game.InAHomeArea && PackManager.GetGiftCenterState && (Billing.MayOffer() || SuperValue3DayPackManager.Instance.HasPaidReward);
        ShowOffer(btn_giftCenter, isShown, static () => PackManager.GetGiftCenterPipState);
        if (btn_giftCenter.Active)
            ShowSaleBadge(btn_giftCenter);
        rightTopContainerGrid_InHome_01?.Reposition();
    }

    /// <summary>Puts the Black Friday badge on a button's upper left corner, while the sale lasts.</summary>
    public static void ShowSaleBadge(SceneObject button)
    {
        var size = button.Get<Widget>()!.Size;
        BlackFridayManager.Instance.CreateBFLogo(button, true, BlackFridayBadge, new Vector3(-0.4f * size.X, 0.5f * size.Y, 0));
    }

    private static void ShowOffer(SceneObject button, bool isShown, Func<bool> hasNews, DateTime? end = null)
    {
        button.SetActive(isShown);
        if (!isShown)
            return;
        button.Find("PIP")!.SetActive(hasNews());
        if (end is { } time)
            button.Find("CountDown/Label")!.Get<Label>()!.Text = UIUtil.GetFormatTime_BySecond_TwoUnit(time - NetworkHelper.ServerUtc);
    }

    private void FindOffers()
    {
        btn_logInReward = Offer("Btn_LogInReward");
        btn_giftCenter = Offer("Btn_GiftCenter");
        btn_cumulativePayment = Offer("Btn_CumulativePayment");
        btn_DiamondDeplete = Offer("Btn_DiamondDeplete");
        btn_commonPack = Offer("Icon_CommonPack");
        btn_dailyPass = Offer("Btn_DailyPass");
        btn_halloweenBtn = Offer("Icon_Halloween").Get<Common_IconBtn>()!;

        SceneObject Offer(string name) => rightTopContainerGrid_InHome_01!.Object.FindChild(name)!;
    }
}
