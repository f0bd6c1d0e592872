namespace Zuvivi.Worlds;

/// <summary>Counts what happens in a level, and tells analytics at its start and end.</summary>
public static partial class LevelUtils
{
    public static LevelStats levelStats => Session.Of<LevelStats>();

    public static LevelStats Stats => levelStats;

    [Pending] public static void StartLevel(Level? level) { }
    [Pending] public static void EndLevel(Level? level, EnumLevelEndStatus levelEndStatus) { }
}
