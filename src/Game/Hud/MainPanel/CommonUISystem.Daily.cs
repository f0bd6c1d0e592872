namespace Zuvivi.Hud;

// Daily rewards and offers that may open by themselves.
public sealed partial class CommonUISystem
{
    private const int PowerForGems = 15;

    /// <summary>The calendar and the tasks for videos have come.</summary>
    public static bool HasDailyRewards => RemoteConfig.Instance is { TryGetSignInRewardDict.Count: > 0, TryGetADShopDict.Count: > 0 };

    // Nothing else wants the player's attention.
    private static bool IsQuietHome => GuidePlayManager.IsNoPlay && !UI_TutorManager.Instance.IsTutoring() && Game.InAHomeArea
        && LevelManager.Instance is not { lastEnterLevelInfo.lastEnterLevelID.Length: > 0 };

    private static bool MayGreetWithPass => IsQuietHome && BattlePassActivity.Instance.isUnlock && !BattlePassActivity.AwaitsItsLesson
        && AutoPanelManager.TimesShownToday(AutoPanelManager.BattlePass_AutoShowKey) == 0;

    /// <summary>Shows what of the daily rewards is still to be taken.</summary>
    public static void RefreshDailyActivityPip(bool forceShow)
    {
        if (Instance?.mainPanel.OrNone() is not { } panel)
            return;
        panel.ShowOrHideLogInBtn(true);
        var newcomers = FreshmanRewardSystem.Instance;
        var calendar = LoginRewardSystem.Instance;
        if (newcomers.IsFreshman)
        {
            if (newcomers.GetConfigSuccess && calendar.NeedAutoShowPanel(forceShow) && IsFirstGreeting())
                AutoPanelManager.GreetWith(OpenNewcomersPanel);
            return;
        }
        if (!HasDailyRewards || !NetworkHelper.isGetServerSuccess)
            return;
        // The calendar of the month may still be on its way.
        bool isMissing = calendar.CheckIfNeedUseNew() && LoginRewardSystem_New.Instance.IsEmpty;
        if (Game.InAHomeArea)
        {
            if (isMissing && (!calendar.IsTodayCollectedNormal || !calendar.IsTodayCollectedAD || !ADShopSystem.Instance.IsTodayAllCollected))
                return;
            if (!calendar.IsTodayCollectedNormal && calendar.NeedAutoShowPanel(forceShow) && !calendar.hasShown30Day && AutoPanelManager.IsArriving)
                panel.ClickLogInReward();
        }
        calendar.onClickCollectBtn?.Invoke();
    }

    // Its button stands there before the greetings and lessons that speak of it.
    private bool ShowCalendar()
    {
        bool isOpen = GuidePlayManager.IsNoPlay && LevelDataManager.LevelData[FirstLevel] is { EverCompleted: true };
        mainPanel.OrNone()?.ShowOrHideLogInBtn(isOpen);
        return isOpen;
    }

    /// <summary>The pass greets the player once a day.</summary>
    public void CheckBattlePassAutoShow()
    {
        if (MayGreetWithPass)
            AutoPanelManager.GreetWith(GreetWithPass);
    }

    public void AutoShowLoginReward()
    {
        if (ShowCalendar() && NetworkHelper.isGetServerSuccess && AutoPanelManager.IsArriving)
            RefreshDailyActivityPip(true);
    }

    public void CheckCumulativePayment()
    {
        if (!IsQuietHome || !CumulativePaymentManager.Instance.IsOnOffer)
            return;
        mainPanel.OrNone()?.ShowOrHideCumulativePaymentBtn(true);
        CumulativePaymentManager.Instance.OnClickOpenBtn();
        QVAnalyticsHelper.TrackSimpleEvent("CumulativePaymentAutoShow");
    }

    public void CheckDiamondDeplete()
    {
        if (!IsQuietHome || DrawnObject.TotalZuviviPower <= PowerForGems || !NetworkHelper.isGetServerSuccess || !Billing.MayOffer())
            return;
        mainPanel.OrNone()?.ShowOrHideDiamondDepleteBtn(true);
        DiamondDepleteManager.Instance.OnClickOpenBtn();
        QVAnalyticsHelper.TrackSimpleEvent("DiamondPaymentAutoShow");
    }

    // The panel comes only when it has something to give.
    private static bool IsFirstGreeting() => !LoginRewardSystem.Instance.hasShown7Day && FreshmanRewardSystem.Instance.CheckIfShowPip();

    // Meanwhile the player may have opened it by hand.
    private static void OpenNewcomersPanel()
    {
        if (!Game.InAHomeArea || !IsFirstGreeting() || Instance?.mainPanel.OrNone() is not { } panel)
            return;
        // It shows what there is to take.
        if (FreshmanRewardSystem.Instance.IsLoginRewardWaiting && !LoginRewardSystem.IsBehindFog)
            panel.ClickLogInReward();
        else
            UIManager.Show(new UIPanelData_DailyActivity(UIPanel_DailyActivity.EnergyTab));
        QVAnalyticsHelper.TrackSimpleEvent("LoginRewardAutoShow");
    }

    private static void GreetWithPass()
    {
        if (!MayGreetWithPass || BattlePassSystem.Instance is not { } pass)
            return;
        AutoPanelManager.Instance.AutoShowToday(AutoPanelManager.BattlePass_AutoShowKey);
        pass.ClickBattlePassBtn(ShowUIType.AddFirst);
        QVAnalyticsHelper.TrackSimpleEvent("BattlePassAutoShow");
    }
}
