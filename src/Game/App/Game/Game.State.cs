namespace Zuvivi.App;

public sealed partial class Game
{
    public static GameStateID GameState
    {
        get => My.GameState;
        set => My.GameState = value;
    }

    /// <summary>The level that is loaded.</summary>
    public static Level? CurrentLevel
    {
        get => My.CurrentLevel;
        set => My.CurrentLevel = value;
    }

    /// <summary>The player's own pause.</summary>
    public static bool PausedByPlayer
    {
        get => My.PausedByPlayer;
        set => My.PausedByPlayer = value;
    }

    /// <summary>True from the save before a scene change until the new scene is cleaned up.</summary>
    public static bool IsChangingScenes
    {
        get => My.IsChangingScenes;
        set => My.IsChangingScenes = value;
    }

    public static bool IsShuttingDown
    {
        get => My.IsShuttingDown;
        set => My.IsShuttingDown = value;
    }

    public static int NumModalsShowingOnWorldMap
    {
        get => My.NumModalsShowingOnWorldMap;
        set => My.NumModalsShowingOnWorldMap = value;
    }

    /// <summary>Panels that answer the back key themselves.</summary>
    public static int NumAndroidBackButtonHandlersShowing
    {
        get => My.NumAndroidBackButtonHandlersShowing;
        set => My.NumAndroidBackButtonHandlersShowing = value;
    }

    public static bool TutorialOn
    {
        get => My.TutorialOn;
        set => My.TutorialOn = value;
    }

    /// <summary>The player switched purchases off.</summary>
    public static bool NoPurchaseModeOn
    {
        get => My.NoPurchaseModeOn;
        set
        {
            My.NoPurchaseModeOn = value;
            Component_PremiumPurchaseButton.UpdateStatusForCurrentNoPurchaseMode();
        }
    }

    public static bool TapConfirmSettingOn
    {
        get => My.TapConfirmSettingOn;
        set => My.TapConfirmSettingOn = value;
    }

    /// <summary>Creatures act by themselves in the camp.</summary>
    public static bool CampAutonomyOn
    {
        get => My.CampAutonomyOn;
        set => My.CampAutonomyOn = value;
    }

    public static bool CampMergeRequiresOverlapToInitiate
    {
        get => My.CampMergeRequiresOverlapToInitiate;
        set => My.CampMergeRequiresOverlapToInitiate = value;
    }

    public static bool CampAllowChainReactions
    {
        get => My.CampAllowChainReactions;
        set => My.CampAllowChainReactions = value;
    }

    public static bool PreferZuviviMerge5
    {
        get => My.PreferZuviviMerge5;
        set => My.PreferZuviviMerge5 = value;
    }

    public static bool OverlapInEvent
    {
        get => My.OverlapInEvent;
        set => My.OverlapInEvent = value;
    }

    public static bool CombosInEvent
    {
        get => My.CombosInEvent;
        set => My.CombosInEvent = value;
    }

    public static bool Merge5InEvent
    {
        get => My.Merge5InEvent;
        set => My.Merge5InEvent = value;
    }

    /// <summary>Rewards go to the reward container, not onto the board.</summary>
    public static bool UseRewardContainer
    {
        get => My.UseRewardContainer;
        set => My.UseRewardContainer = value;
    }

    public static bool TriggeredEventEligibilityPopup
    {
        get => My.TriggeredEventEligibilityPopup;
        set => My.TriggeredEventEligibilityPopup = value;
    }

    public static bool TriggeredEventEntryPopup
    {
        get => My.TriggeredEventEntryPopup;
        set => My.TriggeredEventEntryPopup = value;
    }

    /// <summary>When the last scene change began, in seconds of the local day.</summary>
    public static double LoadHomeSeconds
    {
        get => My.LoadHomeSeconds;
        set => My.LoadHomeSeconds = value;
    }

    public static string GoogleID
    {
        get => My.GoogleID;
        set => My.GoogleID = value;
    }

    public static string FacebookID
    {
        get => My.FacebookID;
        set => My.FacebookID = value;
    }

    public static string AppleID
    {
        get => My.AppleID;
        set => My.AppleID = value;
    }

    /// <summary>How often the camp was entered in this run.</summary>
    public static int m_numOfTimesPlayerEnteredCamp
    {
        get => My.CampEntries;
        set => My.CampEntries = value;
    }

    public static SceneID m_currentScene
    {
        get => My.CurrentScene;
        set => My.CurrentScene = value;
    }

    public static SceneID m_previousScene
    {
        get => My.PreviousScene;
        set => My.PreviousScene = value;
    }

    /// <summary>All data is loaded.</summary>
    public static bool m_gameDataLoaded
    {
        get => My.IsDataLoaded;
        set => My.IsDataLoaded = value;
    }

    /// <summary>The level to build after the scene has loaded.</summary>
    public static string m_nextLevelID
    {
        get => My.NextLevelID;
        set => My.NextLevelID = value;
    }

    public static string m_mostRecentLevelID
    {
        get => My.MostRecentLevelID;
        set => My.MostRecentLevelID = value;
    }

    public static string m_mostRecentHomeID
    {
        get => My.MostRecentHomeID;
        set => My.MostRecentHomeID = value;
    }

    public static string GamePreviouslyExitedOnLevelID
    {
        get => My.PreviouslyExitedOnLevelID;
        set => My.PreviouslyExitedOnLevelID = value;
    }

    public static string m_levelJustWon
    {
        get => My.LevelJustWon;
        set => My.LevelJustWon = value;
    }

    public static string m_levelIDJustCompletedForFirstTime
    {
        get => My.LevelJustCompletedForFirstTime;
        set => My.LevelJustCompletedForFirstTime = value;
    }

    /// <summary>The current level's save is deleted instead of written.</summary>
    public static bool DeleteCurrentLevel
    {
        get => My.DeleteCurrentLevel;
        set => My.DeleteCurrentLevel = value;
    }

    public static bool ShowingObjectInfoBar
    {
        get => My.ShowingObjectInfoBar;
        set => My.ShowingObjectInfoBar = value;
    }

    public static bool ScrollLock_SavedState
    {
        get => My.ScrollLock;
        set => My.ScrollLock = value;
    }

    public static bool temp_BlockAndroidBackBtn
    {
        get => My.BlockBackKey;
        set => My.BlockBackKey = value;
    }

    public static bool hasShownUpdateMessage
    {
        get => My.HasShownUpdateMessage;
        set => My.HasShownUpdateMessage = value;
    }

    /// <summary>The level that the player was in begins anew, as its map has changed; the camp still has to say so.</summary>
    internal static bool owesNewMapMessage
    {
        get => My.OwesNewMapMessage;
        set => My.OwesNewMapMessage = value;
    }

    public static bool isLoadingLevel
    {
        get => My.IsLoadingLevel;
        set => My.IsLoadingLevel = value;
    }

    /// <summary>The player's counters of this run.</summary>
    public static QVPlayer player
    {
        get => My.Player;
        set => My.Player = value;
    }

    public static QVCloudSaveManager? CloudSaveManager
    {
        get => My.CloudSaveManager;
        set => My.CloudSaveManager = value;
    }

    public static DailyQuestManager? DailyQuestManager
    {
        get => My.DailyQuestManager;
        set => My.DailyQuestManager = value;
    }

    private sealed class State
    {
        public Game? Instance;
        public GameStateID GameState = GameStateID.GameLoad;
        public Level? CurrentLevel;
        public bool PausedByPlayer;
        public bool IsChangingScenes;
        public bool IsShuttingDown;
        public int NumModalsShowingOnWorldMap;
        public int NumAndroidBackButtonHandlersShowing;
        public bool TutorialOn = true;
        public bool NoPurchaseModeOn;
        public bool TapConfirmSettingOn;
        public bool CampAutonomyOn = true;
        public bool CampMergeRequiresOverlapToInitiate;
        public bool CampAllowChainReactions = true;
        public bool PreferZuviviMerge5;
        public bool OverlapInEvent;
        public bool CombosInEvent = true;
        public bool Merge5InEvent;
        public bool UseRewardContainer = true;
        public bool TriggeredEventEligibilityPopup;
        public bool TriggeredEventEntryPopup;
        public double LoadHomeSeconds;
        public string GoogleID = "";
        public string FacebookID = "";
        public string AppleID = "";
        public int CampEntries;
        public SceneID CurrentScene = SceneID.GAME_LOADER;
        public SceneID PreviousScene = SceneID.APP_LOADER;
        public bool IsDataLoaded;
        public string NextLevelID = "";
        public string MostRecentLevelID = "";
        public string MostRecentHomeID = "";
        public string PreviouslyExitedOnLevelID = "";
        public string LevelJustWon = "";
        public string LevelJustCompletedForFirstTime = "";
        public bool DeleteCurrentLevel;
        public bool ShowingObjectInfoBar = true;
        public bool ScrollLock;
        public bool BlockBackKey;
        public bool HasShownUpdateMessage;
        public bool OwesNewMapMessage;
        public bool IsLoadingLevel;
        public QVPlayer Player = new();
        public QVCloudSaveManager? CloudSaveManager;
        public DailyQuestManager? DailyQuestManager;
        public readonly FriendRequests Friends = new();
    }
}
