namespace Zuvivi.Goals;

/// <summary>Counts what happens in a level towards its goals.</summary>
[Pending]
public static partial class GoalManager
{
    [Pending] public static List<Goal>? StarGoals => Game.CurrentLevel?.Data?.ActiveStarGoals;
    [Pending] public static void MatchOnDeadLand(DrawnObject item) { }
    [Pending] public static void HealLandCell() { }
    [Pending] public static void AllLandHealed() { }
    [Pending] public static void ScoreUpdated() { }
    [Pending] public static void RefreshActiveGoals() { }
    [Pending] public static void UpdateAllLeafFogGoalState() { }
    [Pending] public static void SetLevelGoalsTextAndState(List<Goal> goals, string levelID, bool flag) { }

    [Pending] public static void Init() { }
    [Pending] public static void LoadGoals() { }
    [Pending] public static void DisableGoalProgression() { }
    [Pending] public static void EnableGoalProgression() { }
    [Pending] public static void HomeLoaded_RefreshHaveObjectGoals() { }
    [Pending] public static void ResetCurrentGoals() { }
    [Pending] public static void InitActiveGoalsWithSaveFileData(string levelID) { }

    [Pending] public static void HaveObjects(DrawnObject item) { }
    [Pending] public static void CheckForLevelCompletion(List<DrawnObject> items) { }
}
