namespace Zuvivi.Content;

/// <summary>How hard an attempt is.</summary>
public enum ChallengeLevelDifficultyID
{
    Level1 = 0,
    Level2 = 1,
    Level3 = 2,
}
