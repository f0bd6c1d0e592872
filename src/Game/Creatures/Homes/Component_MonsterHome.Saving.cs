/*
 * Writes the two lists as GUIDs along with the finish time, and reads them back in two steps.
 * InitFromSaveData only notes in Monster's maps which creature belongs to this house; the lists
 * fill when the creatures come in through EnterHome.
 */
namespace Zuvivi.Creatures;

public partial class Component_MonsterHome
{
    public SaveData_MonsterHome GetSaveDataObject() =>
        new()
        {
            m_sleeperGuids = GuidsOf(Sleepers),
            m_relaxerGuids = GuidsOf(Relaxers),
            m_existsSleepAppt = Sleepers.Count > 0 && sleepAppointmentFinishTime is not null,
            m_sleepTimeAppointment = Sleepers.Count > 0 ? sleepAppointmentFinishTime?.GetSaveDataObject() : null,
        };

    /// <summary>The creatures load later: they ask the maps whether they live here.</summary>
    public void InitFromSaveData(SaveData_MonsterHome record)
    {
        // A house out of a loot orb is empty: everybody left it when it was wrapped.
        if ((m_drawnObject ??= Get<DrawnObject>()) is { DroppedFromInstanceLoot: true })
            return;
        ulong home = m_drawnObject?.GUID ?? 0;
        Expect(record.m_sleeperGuids, Monster.LoadingSleeperToHomeGuidMap, nameof(Monster.LoadingSleeperToHomeGuidMap));
        Expect(record.m_relaxerGuids, Monster.LoadingRelaxerToHomeGuidMap, nameof(Monster.LoadingRelaxerToHomeGuidMap));
        // Set before the sleepers arrive, since EnterHome makes the first one current only if a
        // finish time is there.
        if (record is { m_existsSleepAppt: true, m_sleepTimeAppointment: { } appointment })
            sleepAppointmentFinishTime = new TimeStamp(appointment) { IsWait = true };

        // A creature claimed by two houses stays with the one that loaded first; the second claim
        // is only logged.
        void Expect(List<ulong>? guids, Dictionary<ulong, ulong> homes, string map)
        {
            foreach (ulong guid in guids ?? [])
                if (!homes.TryAdd(guid, home))
                    Session.Log.Warning($"Tried to add duplicate monster to Monster.{map}: {guid}");
        }
    }

    /// <summary>
    /// An empty list is saved as null, which Expect reads as empty.
    /// </summary>
    private static List<ulong>? GuidsOf(List<Monster> monsters) =>
        monsters.Count > 0 ? [.. monsters.Select(static monster => monster.GUID)] : null;
}
