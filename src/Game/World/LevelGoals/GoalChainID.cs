namespace Zuvivi.Worlds;

/// <summary>The chains of goals that follow one another.</summary>
public enum GoalChainID
{
    NONE = -1,
    A = 0,
    B = 1,
    C = 2,
}
