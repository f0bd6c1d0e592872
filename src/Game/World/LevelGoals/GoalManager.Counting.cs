using static Zuvivi.Content.GameActionTypeID;

namespace Zuvivi.Worlds;

// What counts towards the goals that are open.
public sealed partial class GoalManager
{
    // At home no star counts before its lesson, which the third fog area brings.
    internal static bool IsHomeLocked => Game.InAHomeArea && !IfCanUnlockStar();

    /// <summary>Counts for goals that ask for this item.</summary>
    public static void TemplateBasedGoalAction(GameActionTypeID kind, DrawnObject item)
    {
        if (!ProgressAllowed || item.Definition?.TemplateName is not { Length: > 0 } name)
            return;
        foreach (var goal in Open(StarGoals, kind))
            if (goal.TemplateName == name)
                goal.SatisfyOnce();
    }

    /// <summary>Counts for goals that ask for a category of the item.</summary>
    public static void CategoryBasedGoalAction(GameActionTypeID kind, DrawnObject item)
    {
        if (!ProgressAllowed)
            return;
        foreach (var goal in Open(StarGoals, kind))
            if (goal.TargetCategory != CategoryID.NONE && (goal.TargetCategory == CategoryID.ANY || item.HasCategory(goal.TargetCategory)))
                goal.SatisfyOnce();
    }

    public static void GenericSatisfyOnce_GoalChecker(List<Goal>? goals, GameActionTypeID kind)
    {
        foreach (var goal in Open(goals, kind))
            goal.SatisfyOnce();
    }

    /// <summary>A cell was healed.</summary>
    public static void HealLandCell()
    {
        if (ProgressAllowed)
        {
            GenericSatisfyOnce_GoalChecker(StarGoals, GameActionTypeID.HealLandCell);
            HaveHealedLandTotal(StarGoals);
        }
        BattlePassActivity.Instance.HealLandCell();
    }

    /// <summary>No dead land is left.</summary>
    public static void AllLandHealed()
    {
        if (Game.CurrentLevel is not { State: LevelStateID.Playing })
            return;
        if (ProgressAllowed)
            GenericSatisfyOnce_GoalChecker(StarGoals, HealAllLand);
        BattlePassActivity.Instance.GenericSatisfyOnce_GoalChecker(HealAllLand);
    }

    /// <summary>A merge has cleared a dead cell.</summary>
    public static void MatchOnDeadLand(DrawnObject item)
    {
        if (ProgressAllowed)
        {
            GenericSatisfyOnce_GoalChecker(StarGoals, HealDeadLandWithMatch);
            TemplateBasedGoalAction(GameActionTypeID.MatchOnDeadLand, item);
            CategoryBasedGoalAction(GameActionTypeID.MatchOnDeadLand, item);
        }
        BattlePassActivity.Instance.MatchOnDeadLand(item);
    }

    public static void GrimlingKilled()
    {
        if (ProgressAllowed)
            GenericSatisfyOnce_GoalChecker(StarGoals, KillGrimlings);
        BattlePassActivity.Instance.GenericSatisfyOnce_GoalChecker(KillGrimlings);
    }

    /// <summary>The level begins, or a star was taken: land that is healed already counts.</summary>
    public static void RefreshActiveGoals() => HaveHealedLandTotal(StarGoals);

    public static void HaveHealedLandTotal(List<Goal>? goals)
    {
        if (Board.Instance is not { } board)
            return;
        bool isTwin = TwinEventManager.Instance.IsInMainLevel || TwinEventManager.Instance.IsInSubLevel;
        string twin = TwinEventManager.Instance.eventName;
        if (Open(goals, HaveHealedLand) is { Count: > 0 } counting && !IsHomeLocked)
        {
            int living =
                board.LivingCells.Count
                + (isTwin ? EventRecorder.GetTwinEventLivingCellCount(twin, TwinEventManager.Instance.IsInSubLevel) : 0);
            foreach (var goal in counting)
                goal.SetSatisfactionCount(living);
        }
        if (
            !board.IsAllLandHealed_ExcludingFoggedPremium()
            || isTwin
                && !(EventRecorder.GetTwinEventHealAllLandState(twin, true) && EventRecorder.GetTwinEventHealAllLandState(twin, false))
        )
            return;
        foreach (var goal in Open(goals, GameActionTypeID.HealLandCell).Concat(Open(goals, HealAllLand)))
            goal.Skip();
    }

    /// <summary>An item was created: goals that ask for owning its kind are recounted.</summary>
    public static void HaveObjects(DrawnObject item)
    {
        if (!ProgressAllowed || item.Definition is not { } definition || Open(StarGoals, Have) is not { Count: > 0 } goals || IsHomeLocked)
            return;
        foreach (var goal in goals)
            if (goal.TemplateName.Length > 0 && goal.TemplateName == definition.TemplateName)
                goal.SetSatisfactionCount(Count(DrawnObject.Owned(definition)));
        foreach (var goal in goals)
        {
            if (goal.TargetCategory != CategoryID.NONE && item.HasCategory(goal.TargetCategory))
                goal.SetSatisfactionCount(Count(DrawnObject.Owned(goal.TargetCategory)));
        }
    }

    public static void HomeLoaded_RefreshHaveObjectGoals()
    {
        if (IsHomeLocked)
            return;
        foreach (var goal in Open(StarGoals, Have))
        {
            if (goal.TargetCategory != CategoryID.NONE)
                goal.SetSatisfactionCount(Count(DrawnObject.Owned(goal.TargetCategory)));
            else if (MatchObjectDefinition.GetDefinition(goal.TemplateName) is { } definition)
                goal.SetSatisfactionCount(Count(DrawnObject.Owned(definition)));
        }
    }

    public static void ScoreUpdated()
    {
        if (!ProgressAllowed || Open(StarGoals, Score) is not { Count: > 0 } goals || IsHomeLocked)
            return;
        foreach (var goal in goals)
            goal.SetSatisfactionCount(Game.CurrentLevel!.Points);
    }

    /// <summary>The power of all elves changed: fog areas ask for it.</summary>
    public static void ZuviviPowerChanged()
    {
        if (!ProgressAllowed || FogGoals is not { } goals)
            return;
        foreach (var goal in goals.Values)
            if (goal.GoalType == ZuviviPower || PremiumLandManager.IsGameActionType_PremiumLand(goal.GoalType))
                goal.SetSatisfactionCount(DrawnObject.TotalZuviviPower);
    }

    /// <summary>Leaf points fill the areas one after the other.</summary>
    public static void UpdateAllLeafFogGoalState()
    {
        int left = Game.CurrentLevel?.LeafPoints ?? 0;
        // An area that opens leaves the list.
        foreach (var group in FogMap.LeafActivityCurFogGroupIDList.ToArray())
        {
            if (left < 0)
                return;
            if (group == FogGroupID.NONE || FogMap.LeafActivityCurFogAreas[group].OrNone() is not { m_fogGoal: { } goal } area)
                continue;
            area.UpdateLeafFogArea(left);
            left -= goal.TimesToComplete;
        }
    }

    /// <summary>A level is won by owning enough of its item on living land.</summary>
    public static void CheckForLevelCompletion(MatchObjectDefinition kind)
    {
        if (!ProgressAllowed || Game.CurrentLevel?.Data is not { } level)
            return;
        int count = DrawnObject.Owned(kind).Count(static item => !item.Dead);
        CommonUISystem.Instance?.mainPanel.OrNone()?.SetWinTargetTip(count);
        if (count < level.LevelCompletion_TemplateAmount)
            return;
        Game.LevelCompleted();
        HideTomeTip();
    }

    // A goal that is reached may change the list, so it is copied; most calls find nothing.
    private static IReadOnlyList<Goal> Open(List<Goal>? goals, GameActionTypeID kind)
    {
        List<Goal>? found = null;
        foreach (var goal in goals ?? [])
            if (!goal.isFull && goal.GoalType == kind)
                (found ??= []).Add(goal);
        return found ?? (IReadOnlyList<Goal>)[];
    }

    private static int Count(List<DrawnObject> items) => items.Count(static item => !item.Dead && item.MatchState != MatchStateID.Keyhole);
}
