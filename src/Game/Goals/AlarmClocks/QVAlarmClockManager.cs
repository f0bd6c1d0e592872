namespace Zuvivi.Goals;

/// <summary>The alarm clocks that the player has bought, and by how much they shorten the elves' sleep.</summary>
public static partial class QVAlarmClockManager
{
    [Names(ContentKind.Item)]
    internal const string OfferItem = "Alarm_Bonus_0";

    [Names(ContentKind.Item)]
    internal const string BoughtItem = "Alarm_Bonus_1";

    [Names(ContentKind.Item)]
    internal const string MergedItem = "Alarm_Bonus_2";
    internal const int ReductionPerClock = 15;
    private const int MergedReduction = 50;

    /// <summary>In percent.</summary>
    public static int TotalSleepReduction => My.totalSleepReduction;

    public static List<int> SpawnedStarGoals => [.. My.spawnedStarGoals];

    public static List<string> PurchasedAlarmIds => [.. My.purchasedAlarmIds];

    private static State My => Session.Of<State>();

    public static QVAlarmClock? GetAlarmClockWithId(string? id) => Array.Find(My.alarmClocks, clock => clock.id == id);

    public static QVAlarmClock? GetAlarmClockWithStoreId(string? storeId) => Array.Find(My.alarmClocks, clock => clock.iapId == storeId);

    public static void OnPurchaseAlarm(string storeId)
    {
        if (GetAlarmClockWithStoreId(storeId) is not { } clock)
            return;
        using var save = QVSaveLoad.Together();
        My.purchasedAlarmIds.Add(clock.id);
        My.totalSleepReduction = ReductionPerClock * My.purchasedAlarmIds.Count;
        if (IsInHome())
        {
            GetInGameAlarmBonusWithId(clock.id)?.drawnObject.DestroyDrawnObject();
            Place(BoughtItem);
        }
        Modal_TimedBonus.Event_PurchaseSuccess(clock);
    }

    public static void TrackFailedPurchase(string storeId) => GetAlarmClockWithStoreId(storeId)?.Track("fail");

    public static void OnAlarmsMerge()
    {
        // The merged item reports itself again whenever the camp loads.
        if (My.totalSleepReduction == MergedReduction)
            return;
        using var save = QVSaveLoad.Together();
        My.totalSleepReduction = MergedReduction;
    }

    public static void OnSave(SaveData_PlayerData record) =>
        (record.spawnedStarGoals, record.purchasedAlarmIds, record.totalSleepReduction) = (
            SpawnedStarGoals,
            PurchasedAlarmIds,
            TotalSleepReduction
        );

    public static void OnLoad(SaveData_PlayerData record) =>
        (My.spawnedStarGoals, My.purchasedAlarmIds, My.totalSleepReduction) = (
            [.. record.spawnedStarGoals],
            [.. record.purchasedAlarmIds],
            record.totalSleepReduction
        );

    private sealed class State
    {
        public readonly QVAlarmClock[] alarmClocks =
        [
            new("alarm_bonus_1", 1800, 75),
            new("alarm_bonus_2", 7200, 25),
            new("alarm_bonus_3", 86400, 0),
        ];
        public HashSet<string> purchasedAlarmIds = [];
        public HashSet<int> spawnedStarGoals = [];
        public int totalSleepReduction;
    }
}
