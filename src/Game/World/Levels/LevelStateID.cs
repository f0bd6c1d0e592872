namespace Zuvivi.Worlds;

/// <summary>What a level is in the middle of.</summary>
public enum LevelStateID
{
    NONE = 0,
    Playing = 1,
    Complete = 2,
    Defeat = 3,
    Resetting = 4,
}
