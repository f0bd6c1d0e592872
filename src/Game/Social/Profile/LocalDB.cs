using System.Globalization;

namespace Zuvivi.Social;

/// <summary>Small values of this device: the play time, and copies of the camp's figures for screens that open away from home.</summary>
public static partial class LocalDB
{
    public const string HOME_DATA_BEFORE_ENTER_LEVEL = "HomeDataBfLevel.";
    public const string PLAY_GAME_SECOND = "PlyTime";
    public const string WONDER_ITEMS = "WonderItm";
    public const string FIRST_LOGIN_DATE = "FLoginDate";
    public const string LAST_LOGIN_DATE = "LLoginDate";

    private const int SnapshotLength = 7;
    private const int ShortestSnapshot = 4;

    /// <summary>The wonders in the camp when the player left it, by template name.</summary>
    public static Dictionary<string, int> AllDudorovInHomeDict => My.Wonders;

    /// <summary>The player's user id.</summary>
    public static string firebaseID => QVNakamaFriendService.Instance.GetMyUserModel()?.Id ?? "";

    // The player's summary card has places for these four, which nothing fills.
    public static string fbID => "";

    public static string appleID => "";

    public static string googleID => "";

    public static int loginReward7DayIdx => 0;

    private static State My => Session.Of<State>();

    public static void Init() => My.HasInit = true;

    /// <summary>In seconds, as of the last update.</summary>
    public static int GetUserPlayTime() => My.PlayTime ??= Preferences.GetInt(PLAY_GAME_SECOND);

    /// <summary>Adds the time since the last update.</summary>
    /// <param name="resetToSeconds">A restored play time, taken instead when it is the longer one.</param>
    public static void UpdateUserPlayTime(int resetToSeconds)
    {
        int seconds = GetUserPlayTime();
        if (resetToSeconds > 0 && seconds < resetToSeconds)
        {
            seconds = resetToSeconds;
        }
        else
        {
            // The fraction of a second is left for the next update, or frequent saves would stop the count.
            int passed = (int)(Session.Clock.UnscaledTime - My.LastSaveTime);
            My.LastSaveTime += passed;
            seconds = (int)Math.Min(int.MaxValue, (long)seconds + passed);
        }
        My.PlayTime = seconds;
        Preferences.SetInt(PLAY_GAME_SECOND, seconds);
    }

    /// <summary>Copies the camp's figures before a scene change.</summary>
    public static void UpdateDataInHome()
    {
        // The camp of a replaced garden isn't the player's any more.
        if (!Game.InAHomeArea || Game.GameState != GameStateID.InLevel || QVSaveLoad.IsHeld(SavingHold.Reloading))
            return;
        UpdateHomeDudorovBeforeEnterLevel();
        UpdateHomeDataBeforeEnterLevel(
            DrawnObject.TotalZuviviPower,
            Level.TryGetCampHighScore(),
            0,
            0,
            0,
            0,
            LevelDataManager.TotalStarsEarned
        );
        UpdateWonderItemJsonData();
    }

    public static void UpdateHomeDudorovBeforeEnterLevel() => My.Wonders = WonderList.CountOnBoard();

    public static void UpdateHomeDataBeforeEnterLevel(
        int zuviviPower,
        long score,
        int cellCount,
        int mapCoinValue,
        int unlockFogAreaCount,
        int leafMapCellCount,
        int homeStarCount
    ) =>
        Preferences.SetText(
            HOME_DATA_BEFORE_ENTER_LEVEL,
            FormattableString.Invariant(
                $"{zuviviPower},{score},{cellCount},{mapCoinValue},{unlockFogAreaCount},{leafMapCellCount},{homeStarCount}"
            )
        );

    /// <summary>The seven figures of <see cref="UpdateHomeDataBeforeEnterLevel"/>. For the score, which may not fit, see <see cref="GetHomeScoreBeforeEnterLevel"/>.</summary>
    public static int[] GetHomeDataBeforeEnterLevel() => Array.ConvertAll(ReadSnapshot(), int.CreateSaturating);

    public static long GetHomeScoreBeforeEnterLevel() => ReadSnapshot()[1];

    /// <summary>The player's wonders as JSON; empty text without any.</summary>
    public static string GetDudoroVtringJson() => WonderList.ToJson(WonderList.Own());

    public static string GetWonderItemJsonData() => Preferences.GetText(WONDER_ITEMS);

    public static void UpdateWonderItemJsonData()
    {
        if (Game.InAHomeArea && GetDudoroVtringJson() is { Length: > 0 } json)
            Preferences.SetText(WONDER_ITEMS, json);
    }

    private static long[] ReadSnapshot()
    {
        long[] figures = new long[SnapshotLength];
        string[] parts = Preferences.GetText(HOME_DATA_BEFORE_ENTER_LEVEL).Split(',');
        for (int i = 0; parts.Length >= ShortestSnapshot && i < Math.Min(parts.Length, SnapshotLength); i++)
            figures[i] = long.TryParse(parts[i], CultureInfo.InvariantCulture, out long figure) ? figure : 0;
        return figures;
    }

    private sealed class State
    {
        public Dictionary<string, int> Wonders = [];
        public List<string> FriendHelpIds = [];
        public bool HasInit;
        public int? PlayTime;
        public double LastSaveTime;
    }
}
