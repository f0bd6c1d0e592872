/*
 * Gives static access to the level table, the map page data and the star totals, all stored in a
 * Shared object that the session owns. The stored properties go through My to that object, so no
 * level data sits in static fields of this class. Star sums and the two positions after the last
 * level and page are computed from the stored numbers at each read. Get looks a level up by id in
 * the same dictionary that LevelData exposes.
 */
namespace Zuvivi.Worlds;

/// <summary>All levels by id, their place on the level map, and the stars earned in them.</summary>
public static partial class LevelDataManager
{
    private static Shared My => Session.Of<Shared>();

    private sealed class Shared
    {
        /// <summary>
        /// The collections are created with Shared and never replaced; callers get the live objects
        /// and can change their contents.
        /// </summary>
        public readonly UberDictionary<string, LevelData> LevelData = new("LevelData");
        public readonly Dictionary<int, string[]> LevelIndexInfoDict = [];
        public readonly Dictionary<int, LevelPageData> LevelPageDataDict = [];
        public readonly List<string> levelDataPaths = ["Levels", "Levels_Event"];
        /// <summary>
        /// The indexes start at -1 so that the position after the last one is 0 while there are no
        /// levels or pages.
        /// </summary>
        public int MaxLevelIndex = -1, MaxLevelPageIndex = -1, ComingSoonInCurrentPageIndex = -1, ComingSoonPageIndex = -1;
        public int TotalLevelStarsEarned, TotalHomeStarsEarned, TotalLevelStarsPossible, TotalHomeStarsPossible;
    }

    public static UberDictionary<string, LevelData> LevelData => My.LevelData;

    public static Dictionary<int, string[]> LevelIndexInfoDict => My.LevelIndexInfoDict;

    public static Dictionary<int, LevelPageData> LevelPageDataDict => My.LevelPageDataDict;

    public static List<string> levelDataPaths => My.levelDataPaths;

    public static int MaxLevelIndex { get => My.MaxLevelIndex; private set => My.MaxLevelIndex = value; }

    public static int MaxLevelPageIndex { get => My.MaxLevelPageIndex; private set => My.MaxLevelPageIndex = value; }

    public static int ComingSoonInCurrentPageIndex { get => My.ComingSoonInCurrentPageIndex; private set => My.ComingSoonInCurrentPageIndex = value; }

    public static int ComingSoonPageIndex { get => My.ComingSoonPageIndex; private set => My.ComingSoonPageIndex = value; }

    public static int TotalLevelStarsEarned { get => My.TotalLevelStarsEarned; private set => My.TotalLevelStarsEarned = value; }

    public static int TotalHomeStarsEarned { get => My.TotalHomeStarsEarned; private set => My.TotalHomeStarsEarned = value; }

    /// <summary>
    /// Unlike the earned totals, the possible totals can be set from outside this class.
    /// </summary>
    public static int TotalLevelStarsPossible { get => My.TotalLevelStarsPossible; set => My.TotalLevelStarsPossible = value; }

    public static int TotalHomeStarsPossible { get => My.TotalHomeStarsPossible; set => My.TotalHomeStarsPossible = value; }

    public static int TotalStarsEarned => TotalLevelStarsEarned + TotalHomeStarsEarned;

    public static int TotalStarsPossible => TotalLevelStarsPossible + TotalHomeStarsPossible;

    /// <summary>
    /// The position right after the last level: with a highest index of 41 this is 42.
    /// </summary>
    public static int ComingSoonIndex => MaxLevelIndex + 1;

    public static int AddComingSoonMaxPageIndex => MaxLevelPageIndex + 1;

    [Pending] public static void LoadLevelData() { }
    [Pending] public static void LoadSheet() { }
    [Pending] public static void ReloadFromSave() { }
    [Pending] public static LevelData? Get(string levelID) => LevelData[levelID];
    [Pending] public static void ReTallyNumStarsEarned() { }
    [Pending] public static void ReLoadFromSaveTallyNumStarsEarned() { }
    [Pending] public static int GetNumLevelsWon() => 0;
    [Pending] public static bool UnlockedRewardsYet() => true;
    [Pending] public static int GetNumPickAndChooseRewardsAllowed() => 2;
    [Pending] public static int GetTotalZuviviPowerInAllCamps() => 0;
    [Pending] public static void HandleFirestoreLevelStatListLostData() { }
}
