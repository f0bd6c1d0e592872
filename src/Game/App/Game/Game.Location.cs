namespace Zuvivi.App;

// The player's location, and what is allowed there.
public sealed partial class Game
{
    /// <summary>In the camp, or another home.</summary>
    public static bool InAHomeArea => CurrentLevel?.Data is { IsAHomeArea: true };

    /// <summary>In an ordinary level.</summary>
    public static bool InAwayLevel => CurrentLevel?.Data is { IsALevel: true };

    public static bool InLevelOrHome => InAHomeArea || InAwayLevel;

    /// <summary>In the player's own camp.</summary>
    public static bool InHomeCampArea => CurrentLevel?.ID == Level.LevelHomeID;

    public static bool InAnEventArea => CurrentLevel?.Data is { IsEventLevel: true };

    public static bool InAnEventArea_Type1_ResourceCollection => CurrentLevel?.Data is { IsEventLevel_Type1_ResourceCollection: true };

    public static bool InAnEventArea_Type2_ScorePuzzle => CurrentLevel?.Data is { IsEventLevel_Type2_ScorePuzzle: true };

    public static bool InLevelStart1 => CurrentLevel?.Data is { IsLevelStart1: true };

    public static bool InAChallengeArea => CurrentLevel?.Data is { IsChallenge: true };

    public static bool InWorld => GameState == GameStateID.WorldMap;

    public static bool IsLoaded => Instance is not null && m_gameDataLoaded;

    /// <summary>A modal panel pauses the level.</summary>
    public static bool IsModalShowingInLevel => CurrentLevel is { ActivePausers.Count: > 0 } || UIManager.HasUI;

    public static bool ScrollLockActive => ScrollLock_SavedState || InAnEventArea_Type2_ScorePuzzle;

    /// <summary>The simulation is paused. Components check this; the engine's time continues.</summary>
    public static bool IsSimulationPaused => CurrentLevel is { } level && !level.ShouldSimulateLevel() || PausedByPlayer;

    /// <summary>Every purchase asks this first.</summary>
    public static bool CanMakePurchase => !TolmiraAppConfig.CHILD_MODE_ON && !NoPurchaseModeOn;

    /// <summary>Id of the current level, or "" when there is none.</summary>
    public static string CurrentLevelID => CurrentLevel?.ID ?? "";
}
