using System.Globalization;

namespace Zuvivi.Worlds;

// The game itself doesn't call these.
public sealed partial class LevelData
{
    public string ToString_LevelStats() =>
        string.Create(
            CultureInfo.InvariantCulture,
            $"LevelID:{LevelID},TimesWon:{TimesWon},TimesExitedWithoutEnd:{TimesExitedWithoutEnd},IsDeleteCurrentLevel:{IsDeleteCurrentLevel}"
        );

    public int GetChallengeRewardDupeCost(int challengeIndex) =>
        IsValidChallengeIndex(challengeIndex) ? ChallengeData![challengeIndex].RewardDupeCostGems : 0;

    public SceneObject? GetProgressRewardTemplate() =>
        GetProgressRewardTemplateName() is { Length: > 0 } name ? TemplateDB.GetTemplate(name) : null;

    public int GetProgressToProgressReward() => TimesWonSinceLastReward;

    public SceneObject? GetRandomEggReward() => GetRandomEggRewardDef()?.Template;

    public bool HasGoalChainA => GoalChainCountA > 0;

    public bool HasGoalChainB => GoalChainCountB > 0;

    public bool HasGoalChainC => GoalChainCountC > 0;

    public bool HasAnyGoalChains => GoalChainTotalCount > 0;

    public bool HasGrimlingTower => GrimlingTowerID.Length > 0;

    public List<string> UnlockIDs => [.. m_levelUnlockIDs ?? []];

    public string M_LocKey_OnMap => m_locKey_nameOnMapOverride.Length > 0 ? m_locKey_nameOnMapOverride : m_locKey_levelBanner;

    public static LevelData CreateLevelForTestEvent(string levelID) => new(levelID, EventTypeID.Type2_ScorePuzzle);

    /// <summary>How dead the land looks at the level's place on the map: the more stars, the greener.</summary>
    public int GetMapLocationDeadLevel()
    {
        int levels = Component_FilledWithDeath.LowToHighDeadLevels.Count;
        if (MaxStars < 1)
            return EverCompleted ? 0 : levels;
        int reached = (EverCompleted ? 1 : 0) + MaxStarsAchieved;
        return (int)((1 - (float)reached / (MaxStars + 1)) * levels);
    }
}
