namespace Zuvivi.Worlds;

/// <summary>All levels by id, and their places on the pages of the level map.</summary>
public static partial class LevelDataManager
{
    public const string LevelData_LevelIndex = "LevelIndex";
    public const string LevelData_LevelPage = "LevelPage";

    private const string FirstLevelWithRewards = "Level_2_3";

    public static UberDictionary<string, LevelData> LevelData => My.LevelData;

    /// <summary>For each place on the level map, counted from 1, an ordinary level and its challenge, or "".</summary>
    public static Dictionary<int, string[]> LevelIndexInfoDict => My.LevelIndexInfoDict;

    public static Dictionary<int, LevelPageData> LevelPageDataDict => My.LevelPageDataDict;

    public static List<string> levelDataPaths => My.levelDataPaths;

    public static int MaxLevelIndex => My.MaxLevelIndex;

    /// <summary>The last page that holds a level.</summary>
    public static int MaxLevelPageIndex => My.MaxLevelPageIndex;

    /// <summary>Where the map says that more is to come.</summary>
    public static int ComingSoonInCurrentPageIndex => My.ComingSoonInCurrentPageIndex;

    public static int ComingSoonPageIndex => My.ComingSoonPageIndex;

    public static int AddComingSoonMaxPageIndex => MaxLevelPageIndex + 1;

    private static State My => Session.Of<State>();

    /// <summary>The level of that id. Asking for one that isn't there is reported.</summary>
    public static LevelData? GetLevelData([Names(ContentKind.Level)] string levelID)
    {
        if (LevelData[levelID] is { } level)
            return level;
        GuiManager.ErrorMessage($"Trying to access data for a level [{levelID}] that doesn't have data.");
        return null;
    }

    public static void LoadLevelData()
    {
        LoadSheet();
        ReTallyNumStarsEarned();
    }

    public static void LoadSheet()
    {
        ChallengeActiveManager.TryAddActiveLevelsDataPath(levelDataPaths);
        Take(new ExcelTextDatabase([.. levelDataPaths]));
    }

    private static void Take(ExcelTextDatabase table)
    {
        foreach (var row in table.Rows)
            if (row["Level ID"].HasValue)
                LevelData[row["Level ID"]] = new LevelData(row);
        foreach (var level in LevelData.Values)
            level.PostLoadProcess();
        LoadIndexes();
        int page = 1;
        foreach (var row in new ExcelTextDatabase(LevelData_LevelPage).Rows)
            LevelPageDataDict[page++] = new LevelPageData(row);
        SetLevelPageAndBtnIndexData();
    }

    /// <summary>Reads everything again, the player's results too.</summary>
    public static void ReloadFromSave()
    {
        TotalLevelStarsPossible = TotalHomeStarsPossible = 0;
        LevelData.Clear();
        LevelIndexInfoDict.Clear();
        LevelPageDataDict.Clear();
        LoadSheet();
        ReLoadFromSaveTallyNumStarsEarned();
    }

    /// <summary>Records from before the game noted their map count for the present one.</summary>
    public static void OnStart()
    {
        foreach (var level in LevelData.Values)
            if (level.EverCompleted && !level.HasMapOfRecords)
                level.KeepMapOfRecords();
    }

    /// <summary>The first level shows what items are worth.</summary>
    public static bool IsFirstLevelWon => LevelData["Level_1_1"] is { EverCompleted: true };

    public static int GetNumLevelsWon() => LevelData.Values.Count(static level => level.EverCompleted);

    /// <summary>Levels give rewards from the one on that first has them.</summary>
    public static bool UnlockedRewardsYet() =>
        LevelData[FirstLevelWithRewards] is not { } first
        || first.EverCompleted
        || Game.InLevelOrHome && Game.CurrentLevelID == FirstLevelWithRewards;

    public static int GetTotalZuviviPowerInAllCamps() =>
        LevelData.Values.Sum(static level => level.IsAHomeArea ? level.HomeStats?.m_zuviviPower ?? 0 : 0);

    private static void LoadIndexes()
    {
        int index = 1;
        foreach (var row in new ExcelTextDatabase(LevelData_LevelIndex).Rows)
        {
            string id = row["Level ID"];
            string challengeID = row["Challenge Level ID"];
            if (id.Length == 0)
                continue;
            if (LevelData[id] is { } level)
            {
                level.LevelIndex = index;
                if (LevelData[challengeID] is { } challenge)
                    challenge.LevelIndex = index;
                LevelIndexInfoDict[index] = [id, challengeID];
            }
            else
            {
                GuiManager.ErrorMessage($"The level index names a level that isn't there: {id}");
            }
            index++;
        }
        My.MaxLevelIndex = index - 1;
    }

    // A place whose level is missing is passed over: those after it stay on the map.
    private static void SetLevelPageAndBtnIndexData()
    {
        int index = 1;
        for (int page = 1; page <= LevelPageDataDict.Count; page++)
        for (int slot = 1; slot <= LevelPageDataDict[page].PageCapacity; slot++)
        {
            while (index <= MaxLevelIndex && !LevelIndexInfoDict.ContainsKey(index))
                index++;
            if (index > MaxLevelIndex)
                return;
            foreach (string id in LevelIndexInfoDict[index])
                if (LevelData[id] is { } level)
                    (level.LevelPageIndex, level.LevelPageBtnIndex) = (page, slot);
            My.MaxLevelPageIndex = page;
            index++;
            // The marker follows the last level.
            (My.ComingSoonPageIndex, My.ComingSoonInCurrentPageIndex) =
                slot < LevelPageDataDict[page].PageCapacity ? (page, slot) : (page + 1, 0);
        }
    }

    internal sealed class State
    {
        public readonly UberDictionary<string, LevelData> LevelData = new("LevelData", "LevelDataManager");
        public readonly Dictionary<int, string[]> LevelIndexInfoDict = [];
        public readonly Dictionary<int, LevelPageData> LevelPageDataDict = [];
        public readonly List<string> levelDataPaths = ["Levels", "Levels_Event"];
        public int MaxLevelIndex = -1;
        public int MaxLevelPageIndex = -1;
        public int ComingSoonInCurrentPageIndex = -1;
        public int ComingSoonPageIndex = -1;
        public int TotalLevelStarsEarned;
        public int TotalHomeStarsEarned;
        public int TotalLevelStarsPossible;
        public int TotalHomeStarsPossible;
    }
}
