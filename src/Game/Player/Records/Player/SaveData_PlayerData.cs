namespace Zuvivi.Player;

/// <summary>The save record of everything that belongs to the player rather than to a level.</summary>
public sealed partial class SaveData_PlayerData : VersionedRecord, ISyncObject
{
    public bool m_showingInfoBar;
    public bool m_scrollLockActive;
    public bool m_optOutFromAnalytics;

    /// <summary>The next item gets it.</summary>
    public ulong m_guidCounter;

    public int m_cap_emblems;
    public int m_cap_stone;
    public int m_cap_premium;
    public int m_cap_energy;
    public int m_emblems;
    public int m_stone;
    public int m_premium;
    public int m_energy;
    public SaveData_TimeStamp? m_saveDataNextEnergyTimestamp;
    public int m_earnedAdditionalConcurrentHarvesters;
    public string m_mostRecentHomeID = "";
    public bool m_unlockedAnyCamps;

    /// <summary>The player was in a level, and can go on there.</summary>
    public bool m_wasSavedInLevel;

    public string m_savedInLevelID = "";
    public SaveData_PermaCostIncs? m_permaCostIncs;
    public SaveData_Shop? m_shopSaveData;
    public SaveData_PurpleStarManager? m_purpleStarManagerData;
    public SaveData_DailyQuest? m_dailyQuestData;
    public bool m_notificationsPermission_asked_1;
    public bool m_notificationsPermission_asked_2;
    public List<int> spawnedStarGoals = [];
    public List<string> purchasedAlarmIds = [];
    public int totalSleepReduction;
    public int eventCurrencyValue;
    public long timeOfLastFreeGacha;
    public List<string> startedEvents = [];
    public long timeOfEventEnd;

    /// <summary>As a file time.</summary>
    public long timeOfLastDailyChest;

    public int totalDailyChestsReceived;
    public int numOfTimesPlayerEnteredCamp;
    public List<SaveData_VictoryChest> victoryChestsInventory = [];
    public List<SaveData_Event> eventsData = [];
    public bool HasReceivedFreeTimeBoost;
    public bool m_campMergeRequiresOverlap;
    public bool m_campAllowChainReactions = true;
    public SaveData_TimeStamp? m_zuviviWakingTimestamp;
    public int m_totalZuviviActions = -1;
    public int m_socialZuviviClaimed;
    public int m_invitesSent;
    public int m_giftsSent;
    public SaveData_TimeStamp? m_inviteResetTimestamp;
    public SaveData_TimeStamp? m_giftResetTimestamp;
    public SaveData_TimeStamp? m_findFriendsResetTimestamp;
    public List<string> m_cachedFindFriendsIds = [];
    public SaveData_BuffImproveManager? m_buffAdditive;
    public string customSaveDataJson = "";
    public bool m_userRewardContainer = true;

    /// <summary>The small flags, counters and dates of all features.</summary>
    public QVSyncObject? m_simpleLocalSaveData;

    public SaveData_PlayerData()
    {
    }

    public SaveData_PlayerData(QVBinaryReader reader) => Read(reader);

    public SaveData_PlayerData(QVSyncObject sync) => Import(sync);

    /// <summary>A level in which the player could go on after a new start.</summary>
    private static string? LevelToResume
    {
        get
        {
            // The start saves too. Until its first level begins, the player is where the last run ended.
            if (Game.CurrentLevel is null && Game.m_mostRecentLevelID.Length == 0 && Game.GamePreviouslyExitedOnLevelID is { Length: > 0 } last)
                return last;
            return Game.InLevelOrHome && !Game.IsChangingScenes && !Game.DeleteCurrentLevel && !Game.IsActiveLevel() && !Game.InAnEventArea ? Game.CurrentLevel?.ID : null;
        }
    }

    /// <summary>A record of the player's current state.</summary>
    public static SaveData_PlayerData GetSaveDataObject()
    {
        var record = new SaveData_PlayerData
        {
            m_guidCounter = DrawnObject.s_guidCounter,
            m_cap_emblems = Currencies.GetBaseCurrencyCaps(CurrencyID.Emblems),
            m_cap_stone = Currencies.GetBaseCurrencyCaps(CurrencyID.Stone),
            m_cap_premium = Currencies.GetBaseCurrencyCaps(CurrencyID.Premium),
            m_cap_energy = Currencies.GetBaseCurrencyCaps(CurrencyID.Energy),
            m_emblems = Currencies.Emblems,
            m_stone = Currencies.Stone,
            m_premium = Currencies.Premium,
            m_energy = Currencies.Energy,
            m_saveDataNextEnergyTimestamp = Currencies.s_nextEnergyTime is { } next ? new SaveData_TimeStamp(next) : null,
            m_earnedAdditionalConcurrentHarvesters = Monster.s_earnedAdditionalConcurrentHarvesters,
            m_mostRecentHomeID = Game.m_mostRecentHomeID,
            m_unlockedAnyCamps = Level.UnlockedAnyCamps,
            m_wasSavedInLevel = LevelToResume is not null,
            m_savedInLevelID = LevelToResume ?? "",
            m_showingInfoBar = Game.ShowingObjectInfoBar,
            m_scrollLockActive = Game.ScrollLock_SavedState,
            m_campMergeRequiresOverlap = UI_TutorDoAction.PlayersMergeSettings.RequiresOverlap,
            m_campAllowChainReactions = UI_TutorDoAction.PlayersMergeSettings.ChainReactions,
            m_permaCostIncs = PermaCostIncManager.GetSaveDataObject(),
            m_shopSaveData = ShopSaveManager.GetSaveDataObject(),
            m_dailyQuestData = Game.DailyQuestManager?.GetSaveDataObject(),
            m_inviteResetTimestamp = new SaveData_TimeStamp(),
            m_giftResetTimestamp = new SaveData_TimeStamp(),
            m_findFriendsResetTimestamp = new SaveData_TimeStamp(),
            m_buffAdditive = BuffImproveManager.Instance.GetSaveDataObject(),
            m_userRewardContainer = Game.UseRewardContainer,
            m_simpleLocalSaveData = MyEasySave.GetSyncData(),
        };
        QVAlarmClockManager.OnSave(record);
        QVDailyChestsManager.OnSave(record);
        VictoryChestManager.OnSave(record);
        QVCurrencyManager.OnSave(record);
        ChallengeLevelController.OnSave(record);
        CustomSaveData.GetInstance().OnSave(record);
        return record;
    }

    /// <summary>Applies a loaded record to the game.</summary>
    public static void InitGameWithLoadedPlayerData(SaveData_PlayerData record)
    {
        DrawnObject.s_guidCounter = record.m_guidCounter;
        Currencies.Restore(record);
        Monster.s_earnedAdditionalConcurrentHarvesters = record.m_earnedAdditionalConcurrentHarvesters;
        Game.m_mostRecentHomeID = record.m_mostRecentHomeID;
        Level.UnlockedAnyCamps = record.m_unlockedAnyCamps;
        if (record.m_wasSavedInLevel)
            Game.GamePreviouslyExitedOnLevelID = record.m_savedInLevelID;
        Game.ShowingObjectInfoBar = record.m_showingInfoBar;
        Game.ScrollLock_SavedState = record.m_scrollLockActive;
        Game.CampMergeRequiresOverlapToInitiate = record.m_campMergeRequiresOverlap;
        Game.CampAllowChainReactions = record.m_campAllowChainReactions;
        Game.UseRewardContainer = record.m_userRewardContainer;
        if (record.m_permaCostIncs is { } increments)
            PermaCostIncManager.InitFromSaveData(increments);
        if (record.m_shopSaveData is { } shop)
            ShopSaveManager.InitFromSaveData(shop);
        if (record.m_buffAdditive is { } buffs)
            BuffImproveManager.Instance.InitFromSaveData(buffs);
        Game.player = new QVPlayer();
        QVAlarmClockManager.OnLoad(record);
        QVDailyChestsManager.OnLoad(record);
        VictoryChestManager.OnLoad(record);
        QVCurrencyManager.OnLoad(record);
        ChallengeLevelController.OnLoad(record);
        int position = 0;
        try
        {
            CustomSaveData.GetInstance().OnLoad(record);
            position = 1;
            MyEasySave.ParseSyncData(record.m_simpleLocalSaveData);
            PaidValues.MoveIntoRecord();
            ElfInfinityEnergy.Instance.Init();
            InfiniteEnergySystem.Init();
            PaymentCardListMgr.Instance.Init();
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, $"[InitGameDataErr][pos]{position}");
            throw;
        }
    }
}
