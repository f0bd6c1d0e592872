/*
 * Numbers the fields of the player record, partly in the enum and partly in two int constants.
 * SaveData_PlayerData uses both kinds as keys when it exports and imports.
 */
namespace Zuvivi.Player;

/// <summary>The keys of the player.</summary>
public sealed class SyncData_Player : QVSyncObject
{
    /// <summary>
    /// Numbers count up by one except where a member sets its own, so the enum and the constants
    /// have to be checked together before a number is given out.
    /// </summary>
    public enum Keys
    {
        ShowingInfoBar,
        ScrollLockActive,
        OptOutFromAnalytics,
        GuidCounter,
        CapEmblems,
        CapStone,
        CapPremium,
        CapEnergy,
        Emblems,
        Stone,
        Premium,
        Energy,
        SaveDataNextEnergyTimestamp,
        EarnedAdditionalConcurrentHarvesters,
        MostRecentHomeId,
        UnlockedAnyCamps,
        WasSavedInLevel,
        SavedInLevelId,
        PermaCostIncs,
        PurpleStarManagerData,
        DailyQuestData,
        NotificationsPermissionAsked1,
        NotificationsPermissionAsked2,
        SpawnedStarGoals,
        PurchasedAlarmIds,
        TotalSleepReduction,
        EventCurrencyValue,
        TimeOfLastFreeGacha,
        StartedEvents,
        TimeOfEventEnd,
        TimeOfLastDailyChest,
        TotalDailyChestsReceived,
        numOfTimesPlayerEnteredCamp,
        VictoryChestsInventory,
        EventsData,
        HasReceivedFreeTimeBoost,
        CapLife,
        Life,
        SaveDataNextLifeTimestamp,
        /// <summary>
        /// SaveDataNextLifeTimestamp is 38, so the explicit number leaves 39 to 43 without a name.
        /// Without it this member and those up to BuffSaveData would move down by five.
        /// </summary>
        CampMergeRequiresOverlap = 44,
        CampAllowChainReactions,
        ZuviviWakingTimestamp,
        TotalZuviviActions,
        SocialZuviviClaimed,
        InvitesSent,
        InviteResetTimestamp,
        GiftsSent,
        GiftResetTimestamp,
        FindFriendsResetTimestamp,
        CachedFindFriendsIds,
        ShopSaveData,
        BuffSaveData,
        /// <summary>
        /// BuffSaveData is 56, so without its own number this member would become 57, the same as
        /// CustomSave. KeyValueStore takes 61, the next one up.
        /// </summary>
        UseRewardContainer = 60,
    }

    /// <summary>A key that the key enum doesn't name.</summary>
    public const int CustomSave = 57;

    /// <summary>A key that the key enum doesn't name.</summary>
    public const int KeyValueStore = 61;

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
