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

    public SaveData_PlayerData() { }

    public SaveData_PlayerData(QVBinaryReader reader) => Read(reader);

    public SaveData_PlayerData(QVSyncObject sync) => Import(sync);

    /// <summary>A record of the player's current state.</summary>
    public static SaveData_PlayerData GetSaveDataObject() => Game.MakePlayerRecord();

    /// <summary>Applies a loaded record to the game.</summary>
    public static void InitGameWithLoadedPlayerData(SaveData_PlayerData record) => Game.ApplyPlayerRecord(record);
}
