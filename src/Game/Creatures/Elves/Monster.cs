namespace Zuvivi.Creatures;

/// <summary>An elf on the board.</summary>
public partial class Monster : Being
{
    public static readonly RangeF k_idleTimeRange = new(2.5f, 5.5f);
    public static readonly RangeF k_idleTimeRangeJustHarvested = new(0.5f, 1.5f);

    private const int MostActive = 15;
    private const float UserDirectedSpeed = 5;
    private const float WorkStepSeconds = 0.5f;

    private static Shared My => Session.Of<Shared>();

    /// <summary>Every creature of the level, in the order in which they came.</summary>
    public static List<Monster> Monsters => My.Monsters;

    /// <summary>Those that aren't in a home.</summary>
    public static List<Monster> ActiveMonsters => My.ActiveMonsters;

    /// <summary>The best builder first.</summary>
    public static List<Monster> BestBuilders => My.BestBuilders;

    /// <summary>While a level loads: who sleeps in which home.</summary>
    public static Dictionary<ulong, ulong> LoadingSleeperToHomeGuidMap => My.LoadingSleeperToHomeGuidMap;

    public static Dictionary<ulong, ulong> LoadingRelaxerToHomeGuidMap => My.LoadingRelaxerToHomeGuidMap;

    public static int s_baseNumConcurrentHarvesters => Tuning.Current.s_baseNumConcurrentHarvesters;

    public static int s_earnedAdditionalConcurrentHarvesters
    {
        get => My.s_earnedAdditionalConcurrentHarvesters;
        set => My.s_earnedAdditionalConcurrentHarvesters = value;
    }

    /// <summary>How often they still work before the lesson on sleep.</summary>
    public static int workTimesBeforeTutorAllAsleep
    {
        get => My.workTimesBeforeTutorAllAsleep;
        set => My.workTimesBeforeTutorAllAsleep = value;
    }

    /// <summary>The opening guide holds them still.</summary>
    public static bool PausedByGuide
    {
        get => My.PausedByGuide;
        set => My.PausedByGuide = value;
    }

    public static bool s_playedUserDirectedFeedbackThisFrame
    {
        get => My.s_playedUserDirectedFeedbackThisFrame;
        set => My.s_playedUserDirectedFeedbackThisFrame = value;
    }

    /// <summary>Works it has left before it must sleep.</summary>
    public int m_workCapacityLeft;
    public int m_workCapacityInitial;
    public MonsterStateID MonsterState;
    public string FirstName = "";
    public Timer m_monsterStateDelay = new(1f);
    public float m_harvestSecondsLeft;
    public string m_homeLevelID = "";
    public string m_currentLevelID = "";
    public readonly ZuviviIntent m_userCampIntent = new();
    public Timer m_workOnTimer = new(WorkStepSeconds);
    public Component_ProgressMeter? _meter;

    /// <summary>The flat picture that icons show.</summary>
    [Authored]
    public SpriteRenderer? spriteRender;

    /// <summary>The moving body that the board shows.</summary>
    [Authored]
    public SceneObject? skeletalAnimation;

    /// <summary>The player ordered this action.</summary>
    public bool doubleTapOrSwoopFlag;

    /// <summary>The tip that it shows over a target.</summary>
    public FloatingTips? _floatingTips;

    public string ShownName => ElfNames.Shown(FirstName);

    public static int NumMonsters => Monsters.Count;

    public static bool AllMonstersAlseep => ActiveMonsters.Count == 0 && TotalZuviviPower > 0;

    public static int NumConcurrentHarvestersAllowed => s_baseNumConcurrentHarvesters + s_earnedAdditionalConcurrentHarvesters;

    public static bool HarvesterCapHit => NumHarvesting >= NumConcurrentHarvestersAllowed;

    public static bool HarvesterCapForHomeStartHit => NumHarvesting > 0;

    private static int NumHarvesting => CountNumInState(MonsterStateID.Harvest) + CountNumInState(MonsterStateID.DropItem);

    public MonsterDefinition? MonsterDef => Definition as MonsterDefinition;

    public new bool IsActive => ActiveMonsters.Contains(this);

    public bool InAHome => MonsterState is MonsterStateID.Sleep or MonsterStateID.Relax;

    public bool HasAHome => m_homeLevelID.Length > 0;

    public bool AwayFromHome => HasAHome && m_homeLevelID != Game.CurrentLevelID;

    public bool Summoned => AwayFromHome;

    public Enemy? EnemyTarget => ActionTarget as Enemy;

    public static int CountNumInState(MonsterStateID state)
    {
        int count = 0;
        foreach (var monster in Monsters)
            if (monster.MonsterState == state)
                count++;
        return count;
    }

    public static bool WouldBoardBeTooFullOfActiveMonstersWithNMore(int n) => ActiveMonsters.Count + n > MostActive;

    public static bool IsBoardTooFullOfActiveMonsters() => WouldBoardBeTooFullOfActiveMonstersWithNMore(0);

    /// <summary>The strongest three; "" for what isn't there.</summary>
    public static void SetBestZuvivis(out string best1, out string best2, out string best3)
    {
        var left = new List<Monster>(Monsters);
        best1 = TakeBest(left);
        best2 = TakeBest(left);
        best3 = TakeBest(left);

        static string TakeBest(List<Monster> left)
        {
            Monster? best = null;
            foreach (var monster in left)
            {
                int power = monster.Definition?.ZuviviPower ?? 0;
                int most = best?.Definition?.ZuviviPower ?? 0;
                if (best is null || power > most || power == most && Globals.CoinFlip())
                    best = monster;
            }
            if (best is null)
                return "";
            left.Remove(best);
            return best.GetTemplateName;
        }
    }

    public static int GetTotalZuvivisDiscovered() =>
        MatchObjectDefinition.Definitions.Values.Count(static kind =>
            kind
                is MonsterDefinition
                {
                    m_discoveryState: DiscoveryItemStateID.JustDiscoveredAndUnlockable or DiscoveryItemStateID.Discovered
                }
        );

    /// <summary>The first creature of a kind that isn't in a home.</summary>
    public static Monster? FindAvailableMonster(string templateName) =>
        Monsters.Find(monster => !monster.InAHome && monster.GetTemplateName == templateName);

    public static int TryGetCampTotalStars() => LevelDataManager.GetLevelData(Level.LevelHomeID)?.HomeStats?.m_starsEarned ?? 0;

    public static void Monster_SceneChangeCleanup()
    {
        Monsters.Clear();
        ActiveMonsters.Clear();
        BestBuilders.Clear();
        LoadingSleeperToHomeGuidMap.Clear();
        LoadingRelaxerToHomeGuidMap.Clear();
        TotalZuviviPower = 0;
    }

    /// <summary>What all creatures of a running game share.</summary>
    private sealed class Shared
    {
        public readonly List<Monster> Monsters = [];
        public readonly List<Monster> ActiveMonsters = [];
        public readonly List<Monster> BestBuilders = [];
        public readonly Dictionary<ulong, ulong> LoadingSleeperToHomeGuidMap = [];
        public readonly Dictionary<ulong, ulong> LoadingRelaxerToHomeGuidMap = [];
        public int s_earnedAdditionalConcurrentHarvesters;
        public int workTimesBeforeTutorAllAsleep = 5;
        public bool PausedByGuide;
        public bool s_playedUserDirectedFeedbackThisFrame;
    }
}
