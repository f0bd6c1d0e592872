namespace Zuvivi.App;

/// <summary>What the lower rooms call of all features, and when. The order counts: subscribers come last.</summary>
internal static class FeatureSteps
{
    private static readonly SaveSteps saving = new()
    {
        Report = QVAnalyticsHelper.SendSaveEvent,
        TellDataError = DataErrorDialog.Open,
        TellSavingIsBack = static () => Toast.ShowTip("Saving/Back", InfoTextColorID.Green, TextTypeID.LocKey),
        BeforeSave = static () => LocalDB.UpdateUserPlayTime(0),
        CompleteLevel = KXEventManager.OnSaveLevel,
        LevelSaved = Level_StatsList.SendLevelID,
        CampUploaded = ServerManager.SendAutoSaveInfo,
        CopyTaken = static () => RestoreUtils.ReplaceSecurityID(Game.GoogleID, Game.FacebookID),
        SectionsLoaded = static () => ChallengeActiveManager.Instance.CheckActiveRecord(),
    };

    private static readonly TickerSteps ticker = new()
    {
        // Once, when all data is loaded.
        AtStart =
        [
            DiscoveryManager.OnStart,
            LevelDataManager.OnStart,
            TimeChestManager.OnStart,
            () => Shop_2_Mgr.Instance.OnStart(),
            () => DailyTaskMgr.Instance.OnStart(),
            () => ActivityDiamondStoreMgr.Instance.OnStart(),
            () => MergeChallengeManager.Instance.OnStart(),
            () => EventCoinManager.Instance.OnStart(),
            () => MysteryBoxMgr.Instance.OnStart(),
            () => StarFundManager.Instance.OnStart(),
            () => BattlePassWeeklyVaultManager.Instance.OnStart(),
            () => CardManager.Instance.OnStart(),
            BattlePassElfConfig.LoadBattlePassElfConfig,
            () => AutoPanelManager.Instance.Init(),
            CloudCopyOffer.OnStart,
        ],
        ShowProgressOfStart = static done => LoadScript.IncLoadProgress(LoadScriptID.OtherAll, done),

        PerSecond =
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
        ],

        // On every new date, also an earlier one, and whenever the date is confirmed: each feature asks Since whether its day is over.
        OnNewDay =
        [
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
        ],

        PerThreeSeconds =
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
        ],

        PerFiveSeconds =
        [
            () => KXEventManager.UpdateStateFiveSecond(),
            () => CumulativePaymentManager.Instance.UpdateCheckOpenState(),
            () => DiamondDepleteManager.Instance.UpdateCheckIfOpen(),
            () => FridayActiveManager.Instance.CheckNextWeek(),
        ],

        PerFifteenSeconds = [() => NetworkHelper.Instance.OnUpdatePer15s()],

        PerMinute = [() => Mail_User.Instance.Request()],

        OnLevelLoaded =
        [
            () =>
            {
                if (Game.InAHomeArea)
                    Mail_User.Instance.Request();
            },
            () =>
            {
                if (Game.InAHomeArea)
                    Mail_Reward.PayUnknownGifts();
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
        ],

        OnLevelReady =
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
        ],

        InLevel = [() => KXEventManager.UpdataStateInLevel(), () => FridayActiveManager.Instance.ShowOrHideBtn()],

        OnMainUiReset = [() => RisingOnTheChartsManager.Instance.ResetMainUIIcon(), () => Halloween2024Manager.Instance.TryInit()],

        OnFogOpened = static (group, place) =>
        {
            if (group == FogGroupID.E && Game.InAHomeArea)
            {
                CommonUISystem.RefreshDailyActivityPip();
                DailyTaskMgr.Instance.CheckLesson(skipSomeCondition: true);
            }
            TwinEventManager.Instance.UpdateState_OnUnfog(group, place);
            CornEventManager.Instance.OnUnlockFog(group, place);
        },
        OnItemUncovered = static item =>
        {
            Menu_ItemsDiscovered.TryItemDiscovered(item);
            DiscoveryManager.TryItemDiscovered_Event(item);
        },
        AfterRankChange = static () => EventRankManager.Instance.TryUploadRankSaveData(),
    };

    /// <summary>Hands them over to the lower rooms, when a game begins.</summary>
    public static void HandOver()
    {
        Telemetry.Sender = QVAnalyticsHelper.TrackSimpleEvent;
        QVSaveLoad.Steps = saving;
        LifeCycleMgr.Instance.Steps = ticker;
    }
}
