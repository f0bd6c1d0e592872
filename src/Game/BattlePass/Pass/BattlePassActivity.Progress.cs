namespace Zuvivi.BattlePass;

// Counting the task of the next level, and levelling up.
public sealed partial class BattlePassActivity
{
    [Names(ContentKind.Item)]
    private const string starTemplateName = "Icon_BattlePass_Star";
    private const float StarFlightSeconds = 1.3f;
    private const float CountSaveSeconds = 30;
    private const decimal FullSkipCost = 120;

    /// <summary>Actions whose stars still fly. They are shown later, but saved at once.</summary>
    private int timesUnderway;

    /// <summary>The row of the level in progress; null after the last level.</summary>
    public BattlePassData? NextLevelData { get; private set; }

    public int TimesDoneSoFar { get; private set; }

    /// <summary>-1 without a next level.</summary>
    public int GetNextLevelTotalTimes => NextLevelData?.TimesToComplete ?? -1;

    public bool Completed => NextLevelData is { } next && TimesDoneSoFar >= next.TimesToComplete;

    /// <summary>The gems that skipping the rest of the task costs; 0 when there is nothing to skip.</summary>
    public int SkipCost =>
        GetNextLevelTotalTimes is > 0 and var total ? (int)Math.Round(Math.Max(total - TimesDoneSoFar, 0) * FullSkipCost / total) : 0;

    public string UITimesProgress =>
        GetNextLevelTotalTimes > 0
            ? NumberText.Of($"{TimesDoneSoFar}/{GetNextLevelTotalTimes}")
            : LocalizedText.Get("Script/Competition_Dec_2017_End_Event_Title").Replace("{0}", "", StringComparison.Ordinal).Trim();

    public string UILocKeyText => NextLevelData?.LocKeyText ?? "Goals/Title/Merge";

    internal static bool IsHomeFogGone => !Game.InAHomeArea || Board.Instance?.m_fogMap?.IsExistFogArea(FogGroupID.D) != true;

    /// <summary>The number of levels reached this month.</summary>
    public int GetCurrentLevel() => m_curentLevel;

    public void InitGameAction()
    {
        GameActionHandler.OnAction -= CategoryBasedGoalAction;
        GameActionHandler.OnAction += CategoryBasedGoalAction;
    }

    public void CategoryBasedGoalAction(GameActionTypeID actionType, DrawnObject item)
    {
        // Loading the garden creates its items again, but they were earned before.
        if (actionType == GameActionTypeID.Create && item.LoadedFromSave)
            return;
        if (
            TaskCounting(actionType) is not { TargetCategory: not CategoryID.NONE and var category }
            || category != CategoryID.ANY && !item.HasCategory(category)
        )
            return;
        if (Game.InAHomeArea)
            CountAfterStar(item);
        else
            SatisfyOnce();
    }

    public void GenericSatisfyOnce_GoalChecker(GameActionTypeID actionType)
    {
        if (TaskCounting(actionType) is not null)
            SatisfyOnce();
    }

    public void MatchOnDeadLand(DrawnObject item)
    {
        GenericSatisfyOnce_GoalChecker(GameActionTypeID.HealDeadLandWithMatch);
        CategoryBasedGoalAction(GameActionTypeID.MatchOnDeadLand, item);
    }

    public void HealLandCell()
    {
        GenericSatisfyOnce_GoalChecker(GameActionTypeID.HealLandCell);
        HaveHealedLandTotal();
    }

    /// <summary>A task to heal land is done once the board has none left to heal.</summary>
    public void HaveHealedLandTotal()
    {
        if (!isOpenConfig || NextLevelData is null || Completed || Board.Instance is not { } board)
            return;
        if (NextLevelData.TaskType == GameActionTypeID.HaveHealedLand)
            SetSatisfactionCount(board.LivingCells.Count);
        if (
            NextLevelData is { TaskType: GameActionTypeID.HealLandCell or GameActionTypeID.HealAllLand } next
            && board.IsAllLandHealed_ExcludingFoggedPremium()
        )
            SetSatisfactionCount(next.TimesToComplete);
    }

    public void SatisfyOnce()
    {
        if (NextLevelData is null || Completed)
            return;
        TimesDoneSoFar++;
        TryComplete(false, 0);
    }

    public void SetSatisfactionCount(int count)
    {
        bool rises = count > TimesDoneSoFar;
        TimesDoneSoFar = Math.Min(count, NextLevelData?.TimesToComplete ?? count);
        if (rises)
            TryComplete(false, 0);
    }

    /// <param name="level">The level to force; 0 for the next one.</param>
    public void TryComplete(bool force, int level)
    {
        if (force)
        {
            SetLevel(level == 0 ? m_curentLevel + 1 : level);
        }
        else if (Completed)
        {
            // Stars that flew when the game ended may reach beyond the level; in play each would count for the next one.
            MoveTo(m_curentLevel + 1, TimesDoneSoFar - NextLevelData!.TimesToComplete);
            GameTaskHandler.TryTriggerAction(GameActionTypeID.ActivityFinishTask, TaskActivity.BattlePass, 1, isTotal: false);
            GameTaskHandler.TryTriggerAction(GameActionTypeID.ActivityReachLevel, TaskActivity.BattlePass, m_curentLevel, isTotal: true);
        }
        SaveWithin(CountSaveSeconds);
        Screen?.RefreshBattlePassContainer();
        Screen?.RefreshOpenPanel();
    }

    /// <summary>Moves to a level, with no progress towards the next.</summary>
    public void SetLevel(int level) => MoveTo(level, 0);

    public BattlePassIconType GetCurrentTaskIconType() =>
        BattlePassData.GetData(Math.Clamp(m_curentLevel + 1, 1, LEVEL_MAX)) switch
        {
            { TaskType: GameActionTypeID.Create, TargetCategory: CategoryID.NormalFallenStars } => BattlePassIconType.CreateStar,
            { TaskType: GameActionTypeID.Match, TargetCategory: CategoryID.ANY } => BattlePassIconType.MergeAny,
            { TaskType: GameActionTypeID.Match, TargetCategory: CategoryID.LifeFlowers } => BattlePassIconType.MergeFlower,
            { TaskType: GameActionTypeID.Match, TargetCategory: CategoryID.EggsandZuvivis } => BattlePassIconType.MergeEggOrElf,
            { TaskType: GameActionTypeID.HealLandCell } => BattlePassIconType.HealDeadland,
            { TaskType: GameActionTypeID.HarvestFrom, TargetCategory: CategoryID.ANY } => BattlePassIconType.HarvestAny,
            { TaskType: GameActionTypeID.HarvestFrom, TargetCategory: CategoryID.LifeFlowers } => BattlePassIconType.HarvestFromFlower,
            _ => BattlePassIconType.None,
        };

    private void MoveTo(int level, int timesDone)
    {
        (m_curentLevel, NextLevelData, TimesDoneSoFar) = (level, BattlePassData.GetData(level + 1), timesDone);
        Screen?.RefreshBattlePassContainer();
    }

    /// <summary>The next level, if its task counts this kind of action. A task that is already done uses the action up to level up.</summary>
    private BattlePassData? TaskCounting(GameActionTypeID actionType)
    {
        if (!isOpenConfig || NextLevelData is not { } next)
            return null;
        if (!Completed)
            return next.TaskType == actionType ? next : null;
        TryComplete(false, 0);
        return null;
    }

    private void CountAfterStar(DrawnObject item)
    {
        if (BattlePassSystem.IsSystemEnabled() && IsHomeFogGone)
            Flight.SendScore(item.m_root.Position, starTemplateName, Screen!.btn_BattlePass);
        timesUnderway++;
        SaveWithin(CountSaveSeconds);
        DelayInvoke.DelayDo(
            () =>
            {
                // The pass may have been loaded meanwhile, with this action in it.
                if (timesUnderway == 0)
                    return;
                timesUnderway--;
                SatisfyOnce();
            },
            StarFlightSeconds
        );
    }
}
