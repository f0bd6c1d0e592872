/*
 * Turns the player record into a tree of named values and back. Export and Import are mirror
 * images, and each field must use the same key and a matching type in both, though the order of
 * the lines does not matter as it does in the byte forms. Records within the record export and
 * import themselves, through the local functions SetRecord and Record, which let a null survive
 * the round trip as a missing key. Import sets every field, so the result depends on the tree and
 * not on what the record held before.
 */
using System.Globalization;
using static Zuvivi.Player.SyncData_Player.Keys;

namespace Zuvivi.Player;

// The form of the save database. It alone carries all fields.
public sealed partial class SaveData_PlayerData
{
    /// <summary>
    /// Builds a new tree on each call and leaves the fields of the record as they are. A new field
    /// needs a line here and one in Import, or it is lost when the record is loaded from the tree.
    /// </summary>
    public QVSyncObject Export()
    {
        var sync = new SyncData_Player();
        sync.SetValue(ShowingInfoBar, m_showingInfoBar);
        sync.SetValue(ScrollLockActive, m_scrollLockActive);
        sync.SetValue(OptOutFromAnalytics, m_optOutFromAnalytics);
        // A ulong can be far above the int limit of 2,147,483,647, so the counter goes in as
        // decimal text and comes back through GetULong.
        sync.SetValue(GuidCounter, m_guidCounter.ToString(CultureInfo.InvariantCulture));
        sync.SetValue(CapEmblems, m_cap_emblems);
        sync.SetValue(CapStone, m_cap_stone);
        sync.SetValue(CapPremium, m_cap_premium);
        sync.SetValue(CapEnergy, m_cap_energy);
        sync.SetValue(Emblems, m_emblems);
        sync.SetValue(Stone, m_stone);
        sync.SetValue(Premium, m_premium);
        sync.SetValue(Energy, m_energy);
        // Nothing is set for a null record, so a missing appointment stays missing here, without
        // the 1970 date that the byte form needs.
        SetRecord(SaveDataNextEnergyTimestamp, m_saveDataNextEnergyTimestamp);
        sync.SetValue(EarnedAdditionalConcurrentHarvesters, m_earnedAdditionalConcurrentHarvesters);
        sync.SetValue(MostRecentHomeId, m_mostRecentHomeID);
        sync.SetValue(UnlockedAnyCamps, m_unlockedAnyCamps);
        sync.SetValue(WasSavedInLevel, m_wasSavedInLevel);
        // Written even when the player was not in a level; the byte form drops the id in that
        // case.
        sync.SetValue(SavedInLevelId, m_savedInLevelID);
        SetRecord(PermaCostIncs, m_permaCostIncs);
        SetRecord(PurpleStarManagerData, m_purpleStarManagerData);
        SetRecord(SyncData_Player.Keys.DailyQuestData, m_dailyQuestData);
        sync.SetValue(NotificationsPermissionAsked1, m_notificationsPermission_asked_1);
        sync.SetValue(NotificationsPermissionAsked2, m_notificationsPermission_asked_2);
        // The list becomes a tree with one key for each number, which Import walks to rebuild the
        // list.
        sync.TakeOver(SpawnedStarGoals, QVSyncUtils.SerializeList(spawnedStarGoals));
        sync.SetTexts(PurchasedAlarmIds, purchasedAlarmIds);
        sync.SetValue(TotalSleepReduction, totalSleepReduction);
        sync.SetValue(EventCurrencyValue, eventCurrencyValue);
        SetLong(TimeOfLastFreeGacha, timeOfLastFreeGacha);
        sync.SetTexts(StartedEvents, startedEvents);
        SetLong(TimeOfEventEnd, timeOfEventEnd);
        SetLong(TimeOfLastDailyChest, timeOfLastDailyChest);
        sync.SetValue(TotalDailyChestsReceived, totalDailyChestsReceived);
        // The key needs its full name: the bare name would mean the field of this class, as a
        // class's own members win over names from a static using. The same goes for
        // HasReceivedFreeTimeBoost below.
        sync.SetValue(SyncData_Player.Keys.numOfTimesPlayerEnteredCamp, numOfTimesPlayerEnteredCamp);
        sync.TakeOver(VictoryChestsInventory, QVSyncUtils.SerializeSyncObjectList(victoryChestsInventory));
        // With no events the key is left out altogether, whereas the chests above are set even
        // when their list is empty.
        if (eventsData.Count > 0)
            sync.TakeOver(EventsData, ExportEvents());
        sync.SetValue(SyncData_Player.Keys.HasReceivedFreeTimeBoost, HasReceivedFreeTimeBoost);
        sync.SetValue(CampMergeRequiresOverlap, m_campMergeRequiresOverlap);
        sync.SetValue(CampAllowChainReactions, m_campAllowChainReactions);
        SetRecord(ZuviviWakingTimestamp, m_zuviviWakingTimestamp);
        sync.SetValue(TotalZuviviActions, m_totalZuviviActions);
        sync.SetValue(SocialZuviviClaimed, m_socialZuviviClaimed);
        sync.SetValue(InvitesSent, m_invitesSent);
        SetRecord(InviteResetTimestamp, m_inviteResetTimestamp);
        sync.SetValue(GiftsSent, m_giftsSent);
        SetRecord(GiftResetTimestamp, m_giftResetTimestamp);
        SetRecord(FindFriendsResetTimestamp, m_findFriendsResetTimestamp);
        sync.SetTexts(CachedFindFriendsIds, m_cachedFindFriendsIds);
        SetRecord(ShopSaveData, m_shopSaveData);
        SetRecord(BuffSaveData, m_buffAdditive);
        sync.SetValue(SyncData_Player.CustomSave, customSaveDataJson);
        sync.SetValue(UseRewardContainer, m_userRewardContainer);
        // Unlike the trees above, which are made for this export, this one is the object that the
        // record itself holds. It goes in through SetValue, not TakeOver.
        sync.SetValue(SyncData_Player.KeyValueStore, m_simpleLocalSaveData);
        return sync;

        // Skips null, so the key is absent and Record in Import gives null again. Any other record
        // is exported to a tree of its own, which is put under the key.
        void SetRecord(SyncData_Player.Keys key, ISyncObject? record)
        {
            if (record is not null)
                sync.TakeOver(key, record.Export());
        }

        // Long times do not fit an int, so they are stored as decimal text and read with GetLong.
        // The invariant culture keeps the text, such as a minus sign, independent of the language
        // of the device.
        void SetLong(SyncData_Player.Keys key, long value) => sync.SetValue(key, value.ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>
    /// Lists are replaced, not added to, and the starting values of the fields, such as -1 for
    /// m_totalZuviviActions, are overwritten as well.
    /// </summary>
    public void Import(QVSyncObject sync)
    {
        m_showingInfoBar = sync.GetBool(ShowingInfoBar);
        m_scrollLockActive = sync.GetBool(ScrollLockActive);
        m_optOutFromAnalytics = sync.GetBool(OptOutFromAnalytics);
        m_guidCounter = sync.GetULong(GuidCounter);
        m_cap_emblems = sync.GetInt(CapEmblems);
        m_cap_stone = sync.GetInt(CapStone);
        m_cap_premium = sync.GetInt(CapPremium);
        m_cap_energy = sync.GetInt(CapEnergy);
        m_emblems = sync.GetInt(Emblems);
        m_stone = sync.GetInt(Stone);
        m_premium = sync.GetInt(Premium);
        m_energy = sync.GetInt(Energy);
        m_saveDataNextEnergyTimestamp = Record(SaveDataNextEnergyTimestamp, stamp => new SaveData_TimeStamp(stamp));
        m_earnedAdditionalConcurrentHarvesters = sync.GetInt(EarnedAdditionalConcurrentHarvesters);
        // The field may not be null, so a null from the tree becomes an empty text. The level id
        // and the custom save are guarded in the same way.
        m_mostRecentHomeID = sync.GetString(MostRecentHomeId) ?? "";
        m_unlockedAnyCamps = sync.GetBool(UnlockedAnyCamps);
        m_wasSavedInLevel = sync.GetBool(WasSavedInLevel);
        m_savedInLevelID = sync.GetString(SavedInLevelId) ?? "";
        m_permaCostIncs = Record(PermaCostIncs, increments => new SaveData_PermaCostIncs(increments));
        m_purpleStarManagerData = Record(PurpleStarManagerData, stars => new SaveData_PurpleStarManager(stars));
        m_dailyQuestData = Record(SyncData_Player.Keys.DailyQuestData, quest => new SaveData_DailyQuest(quest));
        m_notificationsPermission_asked_1 = sync.GetBool(NotificationsPermissionAsked1);
        m_notificationsPermission_asked_2 = sync.GetBool(NotificationsPermissionAsked2);
        var stars = sync.GetSyncObjectReference(SpawnedStarGoals);
        // The keys only serve to reach the numbers. The list takes the order in which GetKeys
        // returns them.
        spawnedStarGoals = [.. stars.GetKeys().Select(index => stars.GetInt(index))];
        purchasedAlarmIds = sync.GetTexts(PurchasedAlarmIds);
        totalSleepReduction = sync.GetInt(TotalSleepReduction);
        eventCurrencyValue = sync.GetInt(EventCurrencyValue);
        timeOfLastFreeGacha = sync.GetLong(TimeOfLastFreeGacha);
        startedEvents = sync.GetTexts(StartedEvents);
        timeOfEventEnd = sync.GetLong(TimeOfEventEnd);
        timeOfLastDailyChest = sync.GetLong(TimeOfLastDailyChest);
        totalDailyChestsReceived = sync.GetInt(TotalDailyChestsReceived);
        numOfTimesPlayerEnteredCamp = sync.GetInt(SyncData_Player.Keys.numOfTimesPlayerEnteredCamp);
        // Each nested tree becomes one chest; the keys they lie under are not looked at.
        victoryChestsInventory =
        [
            .. sync.GetSyncObjectReference(VictoryChestsInventory).NestedObjects().Select(chest => new SaveData_VictoryChest(chest)),
        ];
        // The event ids that ExportEvents used as keys are not read here, so an event has to find
        // its id within its own tree.
        eventsData = [.. sync.GetSyncObjectReference(EventsData).NestedObjects().Select(part => new SaveData_Event(part))];
        HasReceivedFreeTimeBoost = sync.GetBool(SyncData_Player.Keys.HasReceivedFreeTimeBoost);
        m_campMergeRequiresOverlap = sync.GetBool(CampMergeRequiresOverlap);
        m_campAllowChainReactions = sync.GetBool(CampAllowChainReactions);
        m_zuviviWakingTimestamp = Record(ZuviviWakingTimestamp, stamp => new SaveData_TimeStamp(stamp));
        m_totalZuviviActions = sync.GetInt(TotalZuviviActions);
        m_socialZuviviClaimed = sync.GetInt(SocialZuviviClaimed);
        m_invitesSent = sync.GetInt(InvitesSent);
        m_inviteResetTimestamp = Record(InviteResetTimestamp, stamp => new SaveData_TimeStamp(stamp));
        m_giftsSent = sync.GetInt(GiftsSent);
        m_giftResetTimestamp = Record(GiftResetTimestamp, stamp => new SaveData_TimeStamp(stamp));
        m_findFriendsResetTimestamp = Record(FindFriendsResetTimestamp, stamp => new SaveData_TimeStamp(stamp));
        m_cachedFindFriendsIds = sync.GetTexts(CachedFindFriendsIds);
        m_shopSaveData = Record(ShopSaveData, shop => new SaveData_Shop(shop));
        m_buffAdditive = Record(BuffSaveData, buffs => new SaveData_BuffImproveManager(buffs));
        customSaveDataJson = sync.GetString(SyncData_Player.CustomSave) ?? "";
        m_userRewardContainer = sync.GetBool(UseRewardContainer);
        // May stay null. The byte form writes an empty tree in place of null, so there the
        // difference is lost.
        m_simpleLocalSaveData = sync.GetSyncObject(SyncData_Player.KeyValueStore);

        // Calls read only if there is a nested tree under the key, so the constructors passed in
        // never have to cope with a missing one. The class constraint is what lets null stand for
        // absence.
        T? Record<T>(SyncData_Player.Keys key, Func<QVSyncObject, T> read)
            where T : class => sync.TryGetNested(key, out var nested) ? read(nested) : null;
    }

    /// <summary>
    /// Files each event under its m_eventId, so the ids must be set and differ from one another for
    /// all events to keep a place in the tree.
    /// </summary>
    private QVSyncObject ExportEvents()
    {
        var events = new QVSyncObject();
        foreach (var part in eventsData)
            events.TakeOver(part.m_eventId, part.Export());
        return events;
    }
}
