/*
 * Turns star counts into alarm clock items on the home board. OnStarCountUpdated and OnEnterHome
 * ask which thresholds are due and call SpawnFor for each. Spent thresholds and bought clocks live
 * in the shared state My, while the items still waiting are counted from the world itself. Bought
 * and waiting clocks both use up the same allowance of three.
 */
namespace Zuvivi.Goals;

// The offer items that the camp's stars bring.
public static partial class QVAlarmClockManager
{
    private const int MostBonuses = 3;
    /// <summary>
    /// Must stay ascending: the lowest due goals are taken first, and OnEnterHome treats the last
    /// three differently.
    /// </summary>
    private static readonly int[] starGoals = [10, 15, 22, 40, 55, 70, 125, 135, 145];

    public static bool IsEnabled() => TolmiraAppConfig.ALARM_BONUSES_ENABLED;

    public static bool IsInHome() => Game.InAHomeArea;

    /// <summary>
    /// Zero without a level or its data, so no goal is due then.
    /// </summary>
    public static int GetStarCount() => Game.CurrentLevel?.Data?.GoalsCompleteInAllChains ?? 0;

    public static List<Component_AlarmBonus> GetAlarmBonusesOnBoard() =>
        World.Current.FindAll<Component_AlarmBonus>().FindAll(static bonus => bonus.isOnCell);

    public static List<LootOrb> GetAlarmBonusesInsideOrbs() =>
        World
            .Current.FindAll<LootOrb>()
            .FindAll(static orb => orb.Owner is { HasCustomLoot: true, CustomLootBundle.TemplateLoot: [OfferItem, ..] });

    /// <summary>
    /// Items can also wait inside loot orbs, as Place allows that. Leaving those out would let too
    /// many spawn.
    /// </summary>
    public static int GetAlarmBonusCountOnBoard() => GetAlarmBonusesOnBoard().Count + GetAlarmBonusesInsideOrbs().Count;

    /// <summary>
    /// Looks at items on cells, not at those inside orbs.
    /// </summary>
    public static Component_AlarmBonus? GetInGameAlarmBonusWithId(string id) =>
        GetAlarmBonusesOnBoard().Find(bonus => bonus.AlarmClockID == id);

    public static bool HasRemainingAlarms() => My.purchasedAlarmIds.Count < My.alarmClocks.Length;

    public static bool HasRemainingStarGoals() => My.spawnedStarGoals.Count < starGoals.Length;

    public static bool CanSpawnAlarm() => HasRemainingAlarms() && HasRemainingStarGoals() && GetAlarmBonusCountOnBoard() < MostBonuses;

    /// <summary>The thresholds that are due, as far as clocks are left for them.</summary>
    public static List<int> GetAwardingStarGoals(int stars) =>
        [
            .. starGoals
                .Where(goal => goal <= stars && !My.spawnedStarGoals.Contains(goal))
                .Take(MostBonuses - GetAlarmBonusCountOnBoard() - My.purchasedAlarmIds.Count),
        ];

    /// <summary>The first clock that is neither bought nor on the board.</summary>
    public static QVAlarmClock? GetNextAlarmClock() =>
        Array.Find(My.alarmClocks, static clock =>
            !My.purchasedAlarmIds.Contains(clock.iapId) && GetInGameAlarmBonusWithId(clock.id) is null
        );

    public static void SpawnFor(int threshold)
    {
        using var save = QVSaveLoad.Together();
        // The goal is spent whether or not Place returns an item, which only decides about the
        // sound. The save scope lasts to the end of the method and so spans both changes.
        My.spawnedStarGoals.Add(threshold);
        if (Place(OfferItem) is { } item)
            AudioManager.PlayAt(AudioManager.SFX_StarImpact, item.Object);
    }

    public static void OnStarCountUpdated()
    {
        // The due goals are a finished list before the first spawn, so spawning can change the
        // counts they came from. With 40 stars, nothing spent, one item waiting and one clock
        // bought, 3 - 1 - 1 = 1 goal is taken: 10.
        if (IsEnabled() && IsInHome() && CanSpawnAlarm())
            GetAwardingStarGoals(GetStarCount()).ForEach(SpawnFor);
    }

    /// <summary>Early thresholds that were passed without a bonus are dropped; the last three stay due.</summary>
    public static void OnEnterHome()
    {
        if (!IsEnabled() || !CanSpawnAlarm())
            return;
        int stars = GetStarCount();
        // Must come before the due goals are read. With 130 stars, the goals 10 to 70 are marked
        // as spent without an item, and 125 is left to spawn.
        My.spawnedStarGoals.UnionWith(starGoals.SkipLast(MostBonuses).Where(goal => goal <= stars));
        GetAwardingStarGoals(stars).ForEach(SpawnFor);
    }

    private static DrawnObject? Place(string item) =>
        DrawnObject.AddItemToFreeCell(item, "ParticleRoot_EarthImpact", showTip: false, allowLootOrb: true, followTarget: true);
}
