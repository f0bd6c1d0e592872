namespace Zuvivi.Social;

/// <summary>The camp's profile.</summary>
[Pending]
public static partial class Component_EditCampProfile
{
    private static SaveData_HomeStats? SavedStats => LevelDataManager.LevelData[Level.LevelHomeID]?.HomeStats;

    public static long GetCampScore() => GetCampOnlyScore() + (long)GetCampScoreGeneration() * Level.GenerationScores;

    public static int GetCampOnlyScore() => Game.InAHomeArea ? Game.CurrentLevel!.Points : SavedStats?.m_runningScore ?? 0;

    public static int GetCampScoreGeneration() => Game.InAHomeArea ? Game.CurrentLevel!.Points_Generation : SavedStats?.m_runningScore_Generation ?? 0;
}
