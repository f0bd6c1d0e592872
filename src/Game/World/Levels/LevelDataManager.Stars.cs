namespace Zuvivi.Worlds;

// The stars earned in all levels and camps, which unlock many features.
public static partial class LevelDataManager
{
    public const int k_minPickAndChooseRewardsAllowed = 2;
    public const int k_maxPickAndChooseRewardsAllowed = 10;

    private const int WinsForLostChallenge = 1;
    private const int WinsForLostLevel = 3;

    private static readonly int[] GoogleAchieveStars = [3, 10, 15, 20, 25, 50, 100, 200, 500, 1000];
    private static readonly int[] starsForMoreRewards = [1, 25, 50, 75, 100, 150, 200, 300];

    public static int TotalLevelStarsEarned => My.TotalLevelStarsEarned;

    public static int TotalHomeStarsEarned => My.TotalHomeStarsEarned;

    /// <summary>Goals of ordinary levels; counted while the goals are loaded.</summary>
    public static int TotalLevelStarsPossible
    {
        get => My.TotalLevelStarsPossible;
        set => My.TotalLevelStarsPossible = value;
    }

    /// <summary>Goals of camps and events.</summary>
    public static int TotalHomeStarsPossible
    {
        get => My.TotalHomeStarsPossible;
        set => My.TotalHomeStarsPossible = value;
    }

    public static int TotalStarsEarned => TotalLevelStarsEarned + TotalHomeStarsEarned;

    /// <summary>Recounts the stars, and notifies dependent systems when there are more.</summary>
    public static void ReTallyNumStarsEarned() => Tally(countsRunningCamp: true);

    /// <summary>The same right after a reload, when the running camp is still the old one.</summary>
    public static void ReLoadFromSaveTallyNumStarsEarned() => Tally(countsRunningCamp: false);

    /// <summary>How many things a player may choose to take home.</summary>
    public static int GetNumPickAndChooseRewardsAllowed() =>
        k_minPickAndChooseRewardsAllowed + starsForMoreRewards.Count(static stars => TotalStarsEarned >= stars);

    /// <summary>Repairs results lost in a cloud restore: a player who has reached a level must have won those before it.</summary>
    public static void HandleFirestoreLevelStatListLostData()
    {
        try
        {
            int reached = Math.Max(Player_BaseInfo.Instance.max_unLock_level, 1);
            foreach (var level in LevelData.Values)
                if (level.EverCompleted)
                    reached = Math.Max(reached, level.LevelIndex);
            var repaired = new OrderedDictionary<string, IBinarySerialization>();
            for (int index = reached - 1; index >= 1; index--)
            {
                if (!LevelIndexInfoDict.TryGetValue(index, out var ids))
                    continue;
                bool hasChallenge = ids[1].EndsWith("_Challenge", StringComparison.Ordinal);
                if (LevelData[hasChallenge ? ids[1] : ids[0]] is not { EverCompleted: false } level)
                    continue;
                level.ResetWinSaveDataToUnlock(hasChallenge ? WinsForLostChallenge : WinsForLostLevel);
                repaired[QVSaveLoad.GetLevelStatsFileName(level.LevelID)] = level.GetSaveDataObject();
            }
            if (repaired.Count > 0)
                QVSaveLoad.Save(repaired);
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, "HandleFirestoreLevelStatListLostData error!");
        }
    }

    /// <summary>Reports the achievements between two numbers of stars.</summary>
    public static void UpdateGoogleAchievement_Star(int oldStar, int newStar)
    {
        foreach (int stars in GoogleAchieveStars)
            if (stars > oldStar && stars <= newStar)
                NorvikSdk.UpdateGoogleAchievement($"s_{stars}", 0);
    }

    private static void Tally(bool countsRunningCamp)
    {
        int oldLevels = TotalLevelStarsEarned;
        int oldHomes = TotalHomeStarsEarned;
        int levels = 0;
        int homes = 0;
        foreach (var level in LevelData.Values)
        {
            if (countsRunningCamp && level.IsAHomeArea && Game.InAHomeArea && Game.CurrentLevelID == level.LevelID)
                homes += level.GoalsCompleteInAllChains;
            else if (level is { IsAHomeArea: true, HomeStats: { } stats })
                homes += stats.m_starsEarned;
            else
                levels += level.CombinedStarTotal;
        }
        (My.TotalLevelStarsEarned, My.TotalHomeStarsEarned) = (levels, homes);
        GameTaskHandler.TryTriggerAction(GameActionTypeID.TotalLevelStar, levels, isTotal: true);
        int before = oldLevels + oldHomes;
        if (TotalStarsEarned > before)
        {
            QVAnalyticsHelper.Level_Up(before, TotalStarsEarned, oldLevels, levels, oldHomes, homes);
            UpdateGoogleAchievement_Star(before, TotalStarsEarned);
        }
        Currencies.UpdateShopPips();
        if (InLevel_UIEventHandler.Exists)
            InLevel_UIEventHandler.ForceUpdateHomeStarTally(true, false);
    }
}
