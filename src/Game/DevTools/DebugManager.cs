namespace Zuvivi.DevTools;

/// <summary>What developers do to the running game: jump to levels, finish them, clear the board, find items.</summary>
public sealed partial class DebugManager : SingletonClass<DebugManager>
{
    private const string waitInitDataStr = "等待数据加载...";

    /// <summary>Levels against the clock have three stages, each of which counts as a win.</summary>
    private const int ChallengeWins = 3;

    public string currentLevelID { get; private set; } = waitInitDataStr;

    public bool HasInitLevelData { get; private set; }

    public List<string> LevelIDs { get; } = [waitInitDataStr];

    /// <summary>Set by the tester's panel; no rule reads it.</summary>
    public bool DebugUnlockAllLevels { get; set; }

    public void InitLevelData()
    {
        if (HasInitLevelData || !Game.IsLoaded)
            return;
        LevelIDs.Clear();
        LevelIDs.AddRange(LevelDataManager.LevelData.Keys);
        HasInitLevelData = true;
    }

    public List<string> GetLevelData() => LevelIDs;

    /// <summary>A level was chosen from the list.</summary>
    public void OverSelected(string value)
    {
        if (!HasInitLevelData)
            return;
        currentLevelID = value;
        EnterLevelWithoutEnergyCost(value);
    }

    public static bool EnterLevelWithoutEnergyCost(string currentlevelID)
    {
        Game.EndLevel();
        Game.LoadLevelScene(currentlevelID);
        return true;
    }

    public static void ResetNormalLevelDataFromIndex(int maxIndex) => ChangeNormalLevels(maxIndex, GameUtil.ClearLevelData);

    public static void FinishNormalLevel(int maxIndex) => ChangeNormalLevels(maxIndex, FinishLevel);

    public static void FinishLevel(LevelData levelData)
    {
        GameUtil.ClearLevelData(levelData);
        levelData.ResetWinSaveDataToUnlock(levelData.IsChallenge ? ChallengeWins : 1);
        QVSaveLoad.SaveLevelStats(levelData.GetSaveDataObject(), levelData.LevelID);
    }

    private static void ChangeNormalLevels(int maxIndex, Action<LevelData> change)
    {
        // The reload would lose what was played since the last save.
        Game.AutoSaveIfInLevel();
        foreach (var level in LevelDataManager.LevelData.Values.ToArray())
        {
            if (level is { IsChallengeActiveLevel: false, IsEventLevel: false, IsAHomeArea: false } && level.LevelIndex <= maxIndex)
                change(level);
        }
        Game.ReloadFromSave();
    }
}
