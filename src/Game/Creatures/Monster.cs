/*
 * Holds one creature's state in instance fields, and what creatures have in common in a Shared
 * object taken from the Session. The static properties forward to that object, so callers work on
 * the running session's data. Properties such as InAHome and HasAHome are worked out from the
 * fields on each read, so changing the field is enough to change them. The methods at the end have
 * empty bodies or give constant results.
 */
namespace Zuvivi.Creatures;

/// <summary>An elf on the board.</summary>
public partial class Monster : Being
{
    /// <summary>
    /// Fetched again on each access. A copy kept in a static field could go on pointing at the data
    /// of an earlier session.
    /// </summary>
    private static Shared My => Session.Of<Shared>();

    /// <summary>What all creatures of a running game share.</summary>
    private sealed class Shared
    {
        public readonly List<Monster> Monsters = [], ActiveMonsters = [], BestBuilders = [];
        public readonly Dictionary<ulong, ulong> LoadingSleeperToHomeGuidMap = [], LoadingRelaxerToHomeGuidMap = [];
        public int s_earnedAdditionalConcurrentHarvesters;
        public int workTimesBeforeTutorAllAsleep = 5;
        public bool PausedByGuide, s_playedUserDirectedFeedbackThisFrame;
    }

    /// <summary>
    /// This is the live list, not a copy. Code that may add or remove creatures while looping over
    /// it must loop over a copy, since a List that changes during foreach throws.
    /// </summary>
    public static List<Monster> Monsters => My.Monsters;

    public static List<Monster> ActiveMonsters => My.ActiveMonsters;

    public static List<Monster> BestBuilders => My.BestBuilders;

    public static Dictionary<ulong, ulong> LoadingSleeperToHomeGuidMap => My.LoadingSleeperToHomeGuidMap;

    public static Dictionary<ulong, ulong> LoadingRelaxerToHomeGuidMap => My.LoadingRelaxerToHomeGuidMap;

    /// <summary>
    /// Read from the current tuning on each access and without a setter; the earned part below is
    /// the one that can be changed here.
    /// </summary>
    public static int s_baseNumConcurrentHarvesters => Tuning.Current.s_baseNumConcurrentHarvesters;

    public static int s_earnedAdditionalConcurrentHarvesters { get => My.s_earnedAdditionalConcurrentHarvesters; set => My.s_earnedAdditionalConcurrentHarvesters = value; }

    public static int workTimesBeforeTutorAllAsleep { get => My.workTimesBeforeTutorAllAsleep; set => My.workTimesBeforeTutorAllAsleep = value; }

    public static bool PausedByGuide { get => My.PausedByGuide; set => My.PausedByGuide = value; }

    public static bool s_playedUserDirectedFeedbackThisFrame { get => My.s_playedUserDirectedFeedbackThisFrame; set => My.s_playedUserDirectedFeedbackThisFrame = value; }

    public int m_workCapacityLeft;
    public int m_workCapacityInitial;
    public MonsterStateID MonsterState;
    public string FirstName = "";
    public Timer? m_monsterStateDelay;
    public float m_harvestSecondsLeft;
    public string m_homeLevelID = "";
    public string m_currentLevelID = "";
    public readonly ZuviviIntent m_userCampIntent = new();
    public Timer? m_workOnTimer;
    public Component_ProgressMeter? _meter;
    [Authored] public SpriteRenderer? spriteRender;
    [Authored] public SceneObject? skeletalAnimation;
    public bool doubleTapOrSwoopFlag;
    public FloatingTips? _floatingTips;

    public static int NumMonsters => Monsters.Count;

    /// <summary>
    /// Null when Definition is unset or of another type, so callers need a null check.
    /// </summary>
    public MonsterDefinition? MonsterDef => Definition as MonsterDefinition;

    /// <summary>
    /// This hides an inherited member instead of overriding it, so the type of the reference
    /// decides which one runs: a variable of a base type gets the inherited answer. The search
    /// takes longer as the list grows.
    /// </summary>
    public new bool IsActive => ActiveMonsters.Contains(this);

    /// <summary>
    /// Looks at the state alone, while HasAHome looks at the level id alone, so either can be true
    /// without the other.
    /// </summary>
    public bool InAHome => MonsterState is MonsterStateID.Sleep or MonsterStateID.Relax;

    public bool HasAHome => m_homeLevelID.Length > 0;

    public Enemy? EnemyTarget => m_actionTarget as Enemy;

    [Pending] public static bool AllMonstersAlseep => false;
    /// <summary>
    /// The tuned base plus what was earned: 3 and 2 give 5.
    /// </summary>
    [Pending] public static int NumConcurrentHarvestersAllowed => s_baseNumConcurrentHarvesters + s_earnedAdditionalConcurrentHarvesters;
    [Pending] public static bool HarvesterCapHit => false;
    [Pending] public static bool HarvesterCapForHomeStartHit => false;
    [Pending] public bool IsHome => true;
    [Pending] public bool AwayFromHome => false;
    [Pending] public bool Summoned => AwayFromHome;
    [Pending] public static int CountNumInState(MonsterStateID state) => 0;
    [Pending] public static void LevelLoadComplete() { }
    [Pending] public static void Monster_SceneChangeCleanup() { }
    [Pending] public static void SetBestZuvivis(out string best1, out string best2, out string best3) { best1 = best2 = best3 = ""; }
    [Pending] public static int GetTotalZuvivisDiscovered() => 0;
    [Pending] public static Monster? FindAvailableMonster(string templateName) => null;
    [Pending] public static bool WouldBoardBeTooFullOfActiveMonstersWithNMore(int n) => false;
    [Pending] public static int TryGetCampTotalStars() => 0;
    [Pending] public static void SetPausedFromGuide(bool paused) { }
    [Pending] public void SetActiveState(bool active) { }
    [Pending] public void ExitedHome(bool setToWander, DrawnObject home) { }
    [Pending] public void TryEjectFromHome() { }
    [Pending] public void SetHomeFocus() { }
    [Pending] public void InitLevelIDs() { }
    [Pending] public void UpdateGoogleAchievement_Monster(int count) { }
}
