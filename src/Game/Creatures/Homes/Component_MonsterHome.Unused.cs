/*
 * Small queries about beds and sleepers, plus a setter for the home in question.
 */
namespace Zuvivi.Creatures;

// The game itself doesn't call these.
public partial class Component_MonsterHome
{
    /// <summary>Beds. They don't limit who comes in.</summary>
    public int SoftCapacity => (int)(m_drawnObject.OrNone()?.Strength ?? 0);

    public bool HasSleepSpace => Sleepers.Count < SoftCapacity;

    /// <summary>While a level loads: how many sleepers its homes expect.</summary>
    public static int GetAllMonsterHomeCount()
    {
        // The map is filled by InitFromSaveData, so this has an answer only after homes with
        // sleepers have loaded.
        if (Monster.LoadingSleeperToHomeGuidMap.Count == 0)
        {
            Session.Log.Error("GetAllMonsterHomeCount ERROR ! no monster home!");
            return 0;
        }
        // The map has an entry for each creature. Without Distinct a home with 3 sleepers would be
        // added 3 times and give 9.
        return Monster
            .LoadingSleeperToHomeGuidMap.Values.Distinct()
            .Sum(static guid => DrawnObject.TryGetFromGuidMap(guid)?.m_homeComponent.OrNone()?.Sleepers.Count ?? 0);
    }

    /// <summary>
    /// Goes through the sleepers from the highest work capacity down and takes the first whose home
    /// has over a minute left, or null.
    /// </summary>
    public static Component_MonsterHome? GetRewardedVideoCandidateHome(List<Component_MonsterHome> homes) =>
        homes
            .SelectMany(static home => home.Sleepers)
            .Where(static monster => monster.Exists())
            .OrderByDescending(static monster => monster.MonsterDef?.WorkCapacity ?? 0)
            .Select(static monster => monster.HomeCurrentlyInside.OrNone())
            .FirstOrDefault(static home => home is { sleepAppointmentFinishTime.SecondsLeft: > SecondsInMinute });

    public void UpdateRewardBtn() => currentWaveSleeperHome = this;
}
