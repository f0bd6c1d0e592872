/*
 * Holds the running state of one level in instance fields: its phase, points, timers and
 * completion flags, with Data pointing to the level's description. State that outlives a single
 * level, such as the home map and the camp unlock flag, sits in Shared, which the session owns and
 * the static properties read and write. Outside code can write the public fields directly; the
 * read-only properties beside them give the same values.
 */
namespace Zuvivi.Worlds;

/// <summary>The level being played: the home camp, an ordinary level or an event's.</summary>
public sealed partial class Level
{
    public const string LevelHomeID = "Level_Home";

    /// <summary>
    /// Fetched from the session at every use, so the static properties below follow the current
    /// session.
    /// </summary>
    private static Shared My => Session.Of<Shared>();

    private sealed class Shared
    {
        public MapData? mapDataHome;
        public bool UnlockedAnyCamps, isOpenPremiumShop;
        public Timer? TimeUntilCanReplayDiscoverySound;
    }

    /// <summary>Where things brought home appear, in grid coordinates.</summary>
    public static Vector2 Level_Home_Spring_Position => new(15, 24);

    public static MapData? mapDataHome { get => My.mapDataHome; set => My.mapDataHome = value; }

    public static bool UnlockedAnyCamps { get => My.UnlockedAnyCamps; set => My.UnlockedAnyCamps = value; }

    public static bool isOpenPremiumShop { get => My.isOpenPremiumShop; set => My.isOpenPremiumShop = value; }

    public static Timer? TimeUntilCanReplayDiscoverySound { get => My.TimeUntilCanReplayDiscoverySound; set => My.TimeUntilCanReplayDiscoverySound = value; }

    public static float s_winDeadTileRestorePointsMult => Tuning.Current.s_winDeadTileRestorePointsMult;

    /// <summary>
    /// Before the tuning table is loaded this is 0 to 0 instead of null.
    /// </summary>
    public static RangeF s_speedBonusPointsMutliplierRange => Tuning.Current.s_speedBonusPointsMutliplierRange ?? new(0, 0);

    public string ID = "";
    public LevelData? Data;
    public LevelStateID m_state;
    public LevelCompleteStateID m_completedState;
    public LevelDefeatedStateID m_defeatedState;
    public StarTallyStateID m_starTallyState;
    public PointsTallyStateID m_pointsTallyState;
    public ResettingStateID m_resettingState;
    public int Points;
    public int Points_Generation;
    public int LeafPoints;
    public Timer m_stateDelay = new(1f);
    public Timer m_playerTime = new(0f);
    public Timer m_sessionDuration = new(0f);
    public bool LoadComplete;
    public bool RewardsSavedToFile;
    public bool LevelComplete;

    /// <summary>Open dialogs that hold the level up.</summary>
    public readonly List<Component> ActivePausers = [];

    public LevelStateID State => m_state;

    public LevelCompleteStateID CompletedState => m_completedState;

    public LevelDefeatedStateID DefeatedState => m_defeatedState;

    public Timer PlayerTime => m_playerTime;

    public Timer SessionDuration => m_sessionDuration;

    /// <summary>
    /// Both flags must still be false: this turns false as soon as the rewards are in the file or
    /// the level is complete.
    /// </summary>
    public bool ReloadIntoLevelAllowed => !RewardsSavedToFile && !LevelComplete;

    /// <summary>
    /// Exact, case-sensitive comparison, so "level_home" is not the home level.
    /// </summary>
    public static bool IsHomeLevel(string name) => name == LevelHomeID;

    public bool IsHomeLevel() => IsHomeLevel(ID);

    /// <summary>
    /// Without Data this is a new empty dictionary at each call, so entries added to it are lost.
    /// </summary>
    [Pending] public UberDictionary<FogGroupID, Goal> FogGoals => Data?.FogGoals ?? new();
    [Pending] public static bool Exists(string levelID) => false;
    [Pending] public void Update() { }
    [Pending] public void SetState(LevelStateID newState) { }
    /// <summary>
    /// One entry left in the list is enough to stop simulation, so whatever adds a pauser must also
    /// remove it.
    /// </summary>
    [Pending] public bool ShouldSimulateLevel() => ActivePausers.Count == 0;
    [Pending] public void LoadComplete_StartPlaying() { }
    [Pending] public bool ShowLevelStartTipAndStartMusic() => false;
    [Pending] public void TomeTipFinishedShowing() { }
    [Pending] public void StartMusic() { }
    [Pending] public bool AllowGoalProgress() => m_state == LevelStateID.Playing;
    [Pending] public void AutoServer() { }
    [Pending] public void UpdatePointsCount(int delta, bool isBonusPoints = false) { }
    [Pending] public void UpdateLeafPoints(int delta) { }
}
