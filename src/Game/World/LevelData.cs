/*
 * Describes one level in plain writable fields: map data, targets, rewards and scenario, then the
 * player's saved statistics and its place on the level map. The short properties derive yes-or-no
 * answers from those fields at each call, so they follow a change at once and nothing needs
 * refreshing. Optional content is marked as absent by an empty string or null, and the Has
 * properties built on these fields test for that. The static properties pass on numbers from the
 * session's Tuning, which must be loaded first to give the sheet's values.
 */
namespace Zuvivi.Worlds;

/// <summary>What the tables and the player's statistics say of one level.</summary>
public sealed partial class LevelData
{
    public const float StartZoomMultiplierIf4x3 = 1.267f;

    public static float k_goodTimeMultForDefaultBestTime => Tuning.Current.k_goodTimeMultForDefaultBestTime;

    public static string k_levelProgressReward2 => Tuning.Current.k_levelProgressReward2;

    public static string k_levelProgressReward3 => Tuning.Current.k_levelProgressReward3;

    public static int k_baseWinsToReward1 => Tuning.Current.k_baseWinsToReward1;

    public static int k_baseWinsToReward2 => Tuning.Current.k_baseWinsToReward2;

    public static int k_baseWinsToReward3 => Tuning.Current.k_baseWinsToReward3;

    public static int k_winRequirementIncrement => Tuning.Current.k_winRequirementIncrement;

    /// <summary>
    /// An unloaded table gives 0 to 0, so callers need not handle null.
    /// </summary>
    public static RangeI k_countRangePerNormalFreeItem => Tuning.Current.k_countRangePerNormalFreeItem ?? new(0, 0);

    public static float k_chanceOfFreeEggChest => Tuning.Current.k_chanceOfFreeEggChest;

    public static float k_chanceOfFreeEggVaultInsteadOfChest => Tuning.Current.k_chanceOfFreeEggVaultInsteadOfChest;

    public string LevelID = "";
    public int MapVersion = -1;
    public string LevelChainNumber = "";
    public string LevelCompletion_TemplateName = "";
    public int LevelCompletion_TemplateAmount;
    public int MusicTrackIndex = -1;
    public string m_locKey_levelBanner = "";
    public string m_locKey_nameOnMapOverride = "";
    public bool IsAHomeArea;
    public bool IsChallenge;
    public bool IsSecret;
    public bool Saves = true;
    public bool StartsVisible;
    public string LevelLootPrefix = "";
    public int EnergyCost;
    public string TomeTipID = "";
    public bool ShowArrowOnTomeTip;
    public string LevelStartTipID = "";
    public EventTypeID EventType;
    public string GrimlingTowerID = "";
    public int LevelCompleteSoundIndex = 3;
    public List<string>? ShopTags;
    public float TimeTarget_Good;
    public float TimeTarget_Great;
    public float TimeTarget_Epic;
    public int ScoreTarget_Good;
    public int ScoreTarget_Great;
    public int ScoreTarget_Epic;
    public List<ChallengeLevelData>? ChallengeData;
    public ChallengeLevelData? ChallengeData_Version1;
    public float ChallengeTimeLimitSecondsPurchase = 60;

    /// <summary>Where the camera starts: x, y and zoom.</summary>
    public Vector3 StartCameraVars;
    public float StartZoom4x3Override;
    public bool HasStartCameraVars;
    public EnemyScenarioDefinition? EnemyScenario;
    public WindLoot? WindLootData;
    public List<string>? TimedChests_BasicSize;
    public List<string>? TimedChests_BigSize;
    public MatchObjectDefinition? FreeRewardEgg;
    public MatchObjectDefinition? RareRewardEgg;
    public MatchObjectDefinition? FreeCoin1;
    public RangeI? FreeCoin_CountRange;
    public MatchObjectDefinition? FreeReward_Chance1;
    public MatchObjectDefinition? FreeReward_Chance2;
    public MatchObjectDefinition? PremiumReward;
    public float PremiumRewardChance;
    public bool CreationLootDisabled;
    public MatchObjectDefinition? EliteReward_Nest;
    public MatchObjectDefinition? ExaltedReward_Nest;
    public int MaxFreeLoot;
    /// <summary>
    /// Set per level, whereas the second and third rewards are shared by all levels and come from
    /// Tuning.
    /// </summary>
    public string LevelProgressReward1 = "";

    // Saved statistics
    public int TimesWon;
    public int TimesLost;
    public int MaxStarsAchieved;
    public int HighScore;
    /// <summary>
    /// Starts at -1, which no measured time can be; test for it before comparing, as it would beat
    /// every real time.
    /// </summary>
    public float BestTime = -1;
    public int TimesWonSinceLastReward;
    public int NumProgressRewardsCollected;
    /// <summary>
    /// Not part of TimesPlayed, which adds only wins and losses.
    /// </summary>
    public int TimesExitedWithoutEnd;
    public bool IsDeleteCurrentLevel;
    public SaveData_HomeStats? HomeStats;

    /// <summary>
    /// The three map positions start at -1, outside the range of valid indexes, until they are
    /// assigned.
    /// </summary>
    public int LevelIndex = -1;
    public int LevelPageIndex = -1;
    public int LevelPageBtnIndex = -1;
    public readonly List<LevelData> Children = [];
    public readonly List<LevelData> Parents = [];
    public string trackEventLevelID = "";
    public int levelIdxForTutor;

    public bool IsEventLevel => EventType != EventTypeID.NONE;

    public bool IsEventLevel_Type1_ResourceCollection => EventType == EventTypeID.Type1_ResourceCollection;

    public bool IsEventLevel_Type2_ScorePuzzle => EventType == EventTypeID.Type2_ScorePuzzle;

    /// <summary>
    /// Event levels count here as well; only home areas are left out.
    /// </summary>
    public bool IsALevel => !IsAHomeArea;

    public bool IsLevelStart1 => LevelID == "Level_1_1";

    public bool HasWinCondition => LevelCompletion_TemplateName.Length > 0;

    public bool HasEnemyScenario => EnemyScenario is not null;

    /// <summary>
    /// Needs both lists; an empty list still counts, as only null means there are no timed chests.
    /// </summary>
    public bool HasTimedChests => TimedChests_BasicSize is not null && TimedChests_BigSize is not null;

    /// <summary>
    /// The free egg alone decides this; coins and chance rewards are not considered.
    /// </summary>
    public bool HasFreeRewards => FreeRewardEgg is not null;

    /// <summary>
    /// Stricter than HasFreeRewards: it needs the first chance reward besides the free egg, so
    /// whenever this is true, that is true too.
    /// </summary>
    public bool HasPickAndChooseRewards => FreeReward_Chance1 is not null && FreeRewardEgg is not null;

    public bool HasTomeTip => TomeTipID.Length > 0;

    public bool HasGrimlingTower => GrimlingTowerID.Length > 0;

    public bool EverCompleted => TimesWon > 0;

    /// <summary>
    /// Three wins and two losses give 5, however often the level was left without an end.
    /// </summary>
    public int TimesPlayed => TimesWon + TimesLost;

    /// <summary>
    /// Fills in only the id and the event type; the other fields keep their defaults, such as Saves
    /// being true and the indexes -1.
    /// </summary>
    [Pending] public static LevelData CreateLevelForDefaultEvent(string levelID) => new() { LevelID = levelID, EventType = EventTypeID.Type1_ResourceCollection };
    [Pending] public static LevelData CreateLevelForTestEvent(string levelID) => new() { LevelID = levelID, EventType = EventTypeID.Type2_ScorePuzzle };
    /// <summary>
    /// Challenge and secret levels pass as normal, because IsChallenge and IsSecret are not looked
    /// at.
    /// </summary>
    [Pending] public bool IsNormalLevel => !IsAHomeArea && !IsEventLevel;
    [Pending] public bool IsChallengeActiveLevel => false;
    [Pending] public string GoalRewardTemplate => "";
    [Pending] public List<string> UnlockIDs => [];
    /// <summary>
    /// For a level that does not start visible, a single win is enough.
    /// </summary>
    [Pending] public bool IsUnLock => StartsVisible || TimesWon > 0;
    [Pending] public string LevelBanner => "";
    [Pending] public string NameOnMapOverride => "";
    [Pending] public string NameOnMap => "";
    [Pending] public string M_LocKey_OnMap => "";
    [Pending] public void PlayLevelCompleteSound() { }
    [Pending] public MatchObjectDefinition? GetRandomEggRewardDef() => null;
    [Pending] public SceneObject? GetRandomEggReward() => null;
    [Pending] public int GetMapLocationDeadLevel() => 0;
    [Pending] public string ToString_LevelStats() => "";
    [Pending] public SaveData_LevelStats GetSaveDataObject() => new();
    [Pending] public void InitWithSaveFileData(SaveData_LevelStats data) { }
    [Pending] public void NoSaveFile_SetDefaults() { }
    [Pending] public void ResetWinSaveDataToUnlock(int winTimes) { }
}
