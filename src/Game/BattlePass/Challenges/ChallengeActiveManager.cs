namespace Zuvivi.BattlePass;

/// <summary>The ladder of challenge levels.</summary>
[Pending]
public sealed partial class ChallengeActiveManager : SingletonClass<ChallengeActiveManager>
{
    public void CheckActiveRecord()
    {
    }

    public static bool IsActiveLevel(string levelID) => false;

    /// <summary>Adds the tables of the ladder's own levels.</summary>
    public static void TryAddActiveLevelsDataPath(ICollection<string> paths)
    {
    }

    [Pending] public void UpdateStatePerSecond() { }
    [Pending] public void UpdateStateOnLevelLoad() { }
}
