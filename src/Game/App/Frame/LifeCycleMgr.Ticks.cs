namespace Zuvivi.App;

// What is called when. The order counts: the day check comes after the second's handlers, subscribers last.
public sealed partial class LifeCycleMgr
{
    private static readonly Action[] perSecond =
    [
        () => LoginRewardSystem.Instance.BringUpToDate(),
        () => TimeRecorder.Instance.UpdatePerSecond(),
        () => HalloweenEventManager.Instance.UpdateStatePerSecond(),
        () => KXEventManager.UpdateStatePerSecond(),
        () => ChallengeActiveManager.Instance.UpdateStatePerSecond(),
        () => UI_TutorManager.Instance.UpdateCheckTutor(),
        () => UI_TutorManager.Instance.UpdateFallenStarTutor(),
        () => RewardCollectionManager.Instance.CheckIfShowLevelPanel(),
        () => RewardCollectionManager.Instance.CheckIfNeedSendPanel(),
        () => Shop_2_Mgr.Instance.OnUpdatePer1s(),
        () => MergeChallengeManager.Instance.UpdateCheckEventState(),
        () => TimeChestManager.OnUpdatePer1s(),
        () => BattlePassActivity.Instance.OnUpdatePer1s(),
        () => SeasonPuzzleMgr.Instance.OnUpdatePer1s(),
        () => StarFundManager.Instance.OnUpdatePer1s(),
        () => HalloweenPackManager.Instance.OnUpdatePer1s(),
        () => BlackFridayManager.Instance.OnUpdatePer1s(),
        () => OpenBoxManager.Instance.OnUpdatePer1s(),
        () => ElvesBookUnlockManager.Instance.OnUpdatePer1s(),
        () => ElvesCyclePackManager.Instance.OnUpdatePer1s(),
        () => ThanksGivingManager.Instance.OnUpdatePer1s(),
        () => CardManager.Instance.OnUpdatePer1s(),
        () => ChristmasPackManager.Instance.OnUpdatePer1s(),
        () => RisingOnTheChartsManager.Instance.OnUpdatePer1s(),
        () => AutoPanelManager.Instance.OnUpdatePer1s(),
    ];

    // On every new date, also an earlier one, and whenever the date is confirmed: each feature asks Since whether its day is over.
    private static readonly Action[] onNewDay =
    [
        CheckIsNewDay,
        () => LoginRewardSystem.Instance.BringUpToDate(),
        () => UserDayAction.CalcHistoryData(),
        DailyPass.BringUpToDate,
        Component_ShopMenu.RefreshDailyLimits,
        () => CommonUISystem.Instance?.TryRefreshIconTimeShop(),
        () => Shop_2_Mgr.Instance.ResetAtLevelReady(),
        () => SuperValue3DayPackManager.Instance.ChangeOnDaySwitch(),
        () => DailyTaskMgr.Instance.BringUpToDate(),
        () => DailyTaskMgr.Instance.ShowOrHideBtn(),
        () => EventCoinManager.Instance.CheckNextDay(),
        () => PaymentCardListMgr.Instance.BringUpToDate(),
        () => Game.DailyQuestManager?.TryRefresh(),
        () => LoginRewardSystem_New.Instance.CheckIfNextDay(),
        () => LoginRewardSystem.Instance.ShowOrHideBtn(),
        () => BattlePassWeeklyVaultManager.Instance.CheckIfNewDay(),
        () => HalloweenPackManager.Instance.CheckIfNewDay(),
        () => AutoPanelManager.Instance.Init(),
    ];

    private static readonly Action[] perThreeSeconds =
    [
        () => KXEventManager.RequestConfig(),
        () => NetworkHelper.Instance.OnUpdatePer3s(),
        () => QVProgressionDupeController.Instance.CheckifNextDay(),
        () => LoginRewardSystem_New.Instance.RequestConfig(),
        () => AdManager.TryGetADConfig(),
        () => ThreeChooseOneManager.Instance.TryShowBtn(),
        () => LimitCumulativeManager.Instance.TryShowBtn(),
        () => InfinityPackManager.Instance.TryShowBtn(),
        () => RisingOnTheChartsManager.Instance.OnUpdatePer3s(),
    ];

    private static readonly Action[] perFiveSeconds =
    [
        () => KXEventManager.UpdateStateFiveSecond(),
        () => CumulativePaymentManager.Instance.UpdateCheckOpenState(),
        () => DiamondDepleteManager.Instance.UpdateCheckIfOpen(),
    ];

    private static readonly Action[] perFifteenSeconds = [() => NetworkHelper.Instance.OnUpdatePer15s()];

    private static readonly Action[] perMinute = [() => Mail_User.Instance.Request()];

    private static readonly Action[] onLevelLoaded =
    [
        () =>
        {
            if (Game.InAHomeArea)
                Mail_User.Instance.Request();
        },
        () =>
        {
            if (CommonUISystem.Exists)
                FridayActiveManager.Instance.ShowOrHideBtn();
        },
        () =>
        {
            if (LevelManager.Instance?.lastEnterLevelInfo.lastEnterLevelIndex > 1)
                TimeRecorder.Instance.SetWeekNoPlayLevelSecond(0);
        },
        () =>
        {
            if (!Level_Event.Instance.is_SyncData && !Game.InAnEventArea)
                Level_Event.Instance.Request();
        },
        () => FridayActiveManager.Instance.CheckActiveRecord(),
        () => KXEventManager.UpdataStateOnLevelLoad(),
        () => ChallengeActiveManager.Instance.UpdateStateOnLevelLoad(),
        () => MergeChallengeManager.Instance.UpdateCheckEventState(),
        () => QVProgressionDupeController.Instance.SetCurrentCount(),
        () => StarFundManager.Instance.RefreshStarFundPopup(),
        () => RisingOnTheChartsManager.Instance.ReloadOrNewDay(),
        () => GiftChestOrbManager.Instance.GetConfig(),
    ];

    private static readonly Action[] onLevelReady =
    [
        // A second later they would push the other icons aside.
        () => SeasonPuzzleMgr.Instance.ShowOrHideBtn(),
        () => ChallengeActiveManager.Instance.ShowOrHideBtn(),
        () => FridayActiveManager.Instance.ShowOrHideBtn(),
        () => CumulativePaymentManager.Instance.UpdateCheckOpenState(),
        () => DiamondDepleteManager.Instance.UpdateCheckIfOpen(),
        () => MassifAutoChooseManager.Instance.TryGetConfig(),
        () => MergeChallengeManager.Instance.TryGetConfig(),
        () => PaymentCardListMgr.Instance.TryMigrateOldToNew(),
        () => ThreeChooseOneManager.Instance.GetConfig(),
        () => LimitCumulativeManager.Instance.GetConfig(),
        () => InfinityPackManager.Instance.GetConfig(),
    ];

    private static readonly Action[] inLevel =
    [
        () => KXEventManager.UpdataStateInLevel(),
        () => FridayActiveManager.Instance.ShowOrHideBtn(),
    ];

    private static readonly Action[] onMainUiReset =
    [
        () => RisingOnTheChartsManager.Instance.ResetMainUIIcon(),
        () => Halloween2024Manager.Instance.TryInit(),
    ];

    // One handler's exception must not block the later handlers on every tick.
    private static void Call(Action[] handlers)
    {
        for (int i = 0; i < handlers.Length; i++)
            Call(handlers[i]);
    }

    private static void Call(Action handler)
    {
        try
        {
            handler();
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, "[LifeCycleMgr] a handler failed: " + e.Message);
        }
    }

    /// <summary>Calls those who subscribed before the call began, oldest first.</summary>
    private void Notify(ActionType type) => Call(subscribers[(int)type].ToArray());
}
