namespace Zuvivi.Worlds;

// The level's save records.
public sealed partial class Level
{
    // Items that couldn't be restored: they wait in the save for a version of the game that can.
    private readonly List<SaveData_DrawnObject> unrestored = [];

    /// <summary>The player's score in the camp, for comparing with friends.</summary>
    public static long TryGetCampHighScore() => Component_EditCampProfile.GetCampScore();

    /// <summary>Healed cells of the camp, also while it isn't loaded.</summary>
    public static int TryGetCampHealLand() =>
        Game.InAHomeArea ? Board.Instance?.LivingCells.Count ?? 0 : LevelDataManager.LevelData[LevelHomeID]?.HomeStats?.m_healedLand ?? 0;

    /// <summary>
    /// The player's camp is in play and has no item left. It happens in the first minutes, when all eggs have become elves
    /// and the fog still covers the rest. When things vanish by a fault, their fog is gone as well.
    /// </summary>
    public static bool IsCampUsedUp =>
        Game.GameState == GameStateID.InLevel
        && Game.InHomeCampArea
        && Game.CurrentLevel is { LoadComplete: true }
        && DrawnObject.GetAllDrawnObjects().Any(static item => item.Exists())
        && DrawnObject.GetSaveList().Count == 0;

    public void KeepUnrestored(SaveData_DrawnObject record) => unrestored.Add(record);

    /// <summary>The level's save record; null until it has fully loaded, so that a good save is never replaced by half a level.</summary>
    public SaveData_Level? GetSaveDataObject()
    {
        if (!LoadComplete || Data is not { } data || Board.Instance is not { } board)
            return null;
        if (!data.Saves)
            GuiManager.ErrorMessage($"Requesting Save Data Object for level that does not save: {ID}");
        try
        {
            var challenge = ChallengeLevelController.Instance;
            return new SaveData_Level
            {
                m_mapVersion = data.MapVersion,
                m_currentPoints = Points,
                m_points_Generation = Points_Generation,
                m_boardData = board.GetSaveDataObject(),
                m_drawnObjectsData = [.. DrawnObject.GetSaveDataForAllDrawnObjects(), .. unrestored],
                m_cameraData = CameraManager.Instance?.GetSaveDataObject(),
                m_goals = data.AllStarGoals.ConvertAll(goal => goal.GetSaveDataObject()),
                m_playTimeData = m_playerTime.GetSaveDataObject(),
                m_enemyDirector_exists = data.HasEnemyScenario,
                m_enemyDirector = data.HasEnemyScenario ? EnemyDirector.Instance?.GetSaveDataObject() : null,
                curLeafPoints = LeafPoints + FogMap.LeafPointsOfOpeningAreas(),
                m_rewardsSavedToFile = RewardsSavedToFile,
                m_levelComplete = LevelComplete,
                m_timeRemaining = challenge?.timeLeftInSeconds ?? 0,
                m_numTimePurchases = challenge?.numPurchasesMade ?? 0,
            };
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, $"Level {ID} can't be saved.");
            return null;
        }
    }

    /// <summary>What other screens show of the camp while it isn't loaded.</summary>
    public SaveData_HomeStats? GetHomeStatsSaveDataObject()
    {
        if (Data is not { IsAHomeArea: true } data)
        {
            GuiManager.ErrorMessage($"Trying to save Home Stats, but this isn't a home level.{ID}");
            return null;
        }
        if (!LoadComplete || Board.Instance is not { } board)
            return null;
        var stats = data.HomeStats ??= new SaveData_HomeStats();
        stats.m_zuviviPower = DrawnObject.TotalZuviviPower;
        board.SetLandHealthStats(out stats.m_unhealedLand, out stats.m_healedLand, out stats.m_fogTilesLeft);
        (stats.m_runningScore, stats.m_runningScore_Generation) = (Points, Points_Generation);
        Monster.SetBestZuvivis(out stats.m_bestZuvivi1, out stats.m_bestZuvivi2, out stats.m_bestZuvivi3);
        stats.m_starsEarned = data.GoalsCompleteInAllChains;
        return stats;
    }

    /// <summary>Takes over one saved goal, if the level still has it.</summary>
    public void TryInitLevelGoal(SaveData_Goal goalData) => Data?.AllGoalsIDMap[goalData.m_localID]?.InitFromSaveData(goalData);
}
