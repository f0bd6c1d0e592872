namespace Zuvivi.Worlds;

/// <summary>Which activity an action belongs to.</summary>
public enum TaskActivity
{
    None = 0,
    Event = 1,
    Airship = 2,
    MergeChallenge = 3,
    BattlePass = 4,
}
