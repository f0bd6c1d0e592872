namespace Zuvivi.Worlds;

/// <summary>Which star comes next on the win screen.</summary>
public enum StarTallyStateID
{
    NONE = 0,
    Star1 = 1,
    Star2 = 2,
    Star3 = 3,
}
