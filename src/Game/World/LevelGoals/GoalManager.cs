namespace Zuvivi.Worlds;

/// <summary>Reads the goals of all levels, and turns what happens in a level into their progress.</summary>
public sealed partial class GoalManager : Singleton<GoalManager>
{
    public const int k_NONE = -1;

    private const FogGroupID StarLesson = FogGroupID.C;

    private static State My => Session.Of<State>();

    public static IReadOnlyList<string> k_DataResourceFileName { get; } = ["Goals", "Goals_Event"];

    /// <summary>Goals advance while it isn't below 0: each level load decrements it and increments it again.</summary>
    public static int s_progressAllowedLock
    {
        get => My.ProgressAllowedLock;
        private set => My.ProgressAllowedLock = value;
    }

    public static List<Goal> AllGoals => My.AllGoals;

    /// <summary>Gems that skipping a goal costs less, after a video.</summary>
    public static int reduceGem
    {
        get => My.ReduceGem;
        set => My.ReduceGem = value;
    }

    /// <summary>The goals that the level has open.</summary>
    public static List<Goal>? StarGoals => Game.CurrentLevel?.Data?.ActiveStarGoals;

    public static UberDictionary<FogGroupID, Goal>? FogGoals => Game.CurrentLevel?.Data?.FogGoals;

    public static bool ProgressAllowed =>
        Game.CurrentLevel is { } level
        && s_progressAllowedLock >= 0
        && (Game.GameState != GameStateID.InLevel || level.AllowGoalProgress());

    public static bool IsAllLandHealGoalComplete =>
        StarGoals?.Find(static goal => goal.GoalType == GameActionTypeID.HealAllLand) is { isFull: true };

    public static void Init()
    {
        GameActionHandler.OnAction += TemplateBasedGoalAction;
        GameActionHandler.OnAction += CategoryBasedGoalAction;
    }

    public static void LoadGoals()
    {
        AllGoals.Clear();
        Take(new ExcelTextDatabase([.. k_DataResourceFileName]));
    }

    /// <summary>At home stars can be earned once the third fog area is open.</summary>
    public static bool IfCanUnlockStar() => Board.Instance?.m_fogMap?.IsUnLockedFogArea(StarLesson) == true;

    /// <summary>The goal of a premium land, counted from 1.</summary>
    public static Goal? GetPremiumLandGoal(int premiumLandType) =>
        PremiumLandManager.GetGameActionTypeID(premiumLandType) is var kind and not GameActionTypeID.None
            ? AllGoals.Find(goal => goal.GoalType == kind)
            : null;

    public static void DisableGoalProgression() => s_progressAllowedLock--;

    public static void EnableGoalProgression()
    {
        s_progressAllowedLock++;
        ScoreUpdated();
    }

    /// <summary>Brings back what the player had reached in a level.</summary>
    public static void InitActiveGoalsWithSaveFileData(string levelID)
    {
        if (LevelDataManager.LevelData[levelID] is not { ActiveStarGoals.Count: 0 } level)
            return;
        foreach (var record in Level.LoadSaveFileWithID(levelID)?.m_goals ?? [])
            level.AllGoalsIDMap[record.m_localID]?.InitFromSaveData(record);
        level.TryUpdateActiveGoalSetIfChainsExist();
    }

    /// <summary>The level begins anew. What was reached at home stays.</summary>
    public static void ResetCurrentGoals()
    {
        if (!Game.InAHomeArea)
            ResetGoals(Game.CurrentLevel?.Data);
    }

    public static void ResetGoals(LevelData? level)
    {
        if (level is null)
            return;
        foreach (
            var goal in level
                .ActiveStarGoals.Concat(level.FogGoals.Values)
                .Concat(level.ChainGoals.Values.SelectMany(static goals => goals))
                .Distinct()
        )
            goal.Reset();
    }

    private static void Take(ExcelTextDatabase table)
    {
        foreach (var row in table.Rows)
        {
            string level = row["Level ID"];
            if (level.Length > 0 && Level.Exists(level))
                AllGoals.Add(Read(level, row));
        }
    }

    private static Goal Read(string level, ExcelRow row) =>
        new(
            level,
            row["Goal ID"],
            Named(row["Objective Type"], GameActionTypeID.None),
            Named(row["Chain"], GoalChainID.NONE),
            Named(row["Fog Group"], FogGroupID.NONE),
            row["Key - Text"],
            row["Key - Help"],
            row["Target Item"],
            Named(row["Object Target Category"], CategoryID.NONE),
            row["Icon"],
            row["Count"],
            row["Override Star Index"].HasValue ? row["Override Star Index"].Int32() - 1 : k_NONE,
            row["Skip Cost"].Int32()
        );

    private static T Named<T>(ExcelCell cell, T otherwise)
        where T : struct, Enum => cell.HasValue ? Globals.GetEnumValue<T>(cell) : otherwise;

    private sealed class State
    {
        public readonly List<Goal> AllGoals = [];
        public int ProgressAllowedLock;
        public int ReduceGem;
    }
}
