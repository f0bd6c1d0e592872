namespace Zuvivi.Worlds;

/// <summary>The state of a running level.</summary>
public enum LevelStateID
{
    NONE = 0,
    Playing = 1,
    Complete = 2,
    Defeat = 3,
    Resetting = 4,
}
