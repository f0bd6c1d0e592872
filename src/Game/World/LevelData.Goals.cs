/*
 * Keeps a level's goals in four collections: the active star goals in a list, chain goals by
 * chain, goals by text id, and fog goals by group. The counting members return fixed zeros, false
 * or null and do not look at these collections. Goal reads the counts and Level the fog goals,
 * both through the level's Data.
 */
namespace Zuvivi.Worlds;

public sealed partial class LevelData
{
    /// <summary>
    /// The list cannot be replaced, only its contents; AllStarGoals returns this same object, so
    /// changes through either show in both.
    /// </summary>
    public readonly List<Goal> ActiveStarGoals = [];
    public readonly UberDictionary<GoalChainID, List<Goal>> ChainGoals = new("ChainGoals");
    public readonly UberDictionary<string, Goal> AllGoalsIDMap = new("ChainGoalIDMap");
    public readonly UberDictionary<FogGroupID, Goal> FogGoals = new("FogGoals");

    [Pending] public int MaxStars => 0;
    [Pending] public int ChallengeStars => 0;
    [Pending] public int CombinedStarTotal => 0;
    [Pending] public int DisplayStars => 0;
    [Pending] public List<Goal>? GoalChainA => null;
    [Pending] public List<Goal>? GoalChainB => null;
    [Pending] public List<Goal>? GoalChainC => null;
    [Pending] public bool HasGoalChainA => false;
    [Pending] public bool HasGoalChainB => false;
    [Pending] public bool HasGoalChainC => false;
    [Pending] public bool HasAnyGoalChains => false;
    [Pending] public int GoalChainCountA => 0;
    [Pending] public int GoalChainCountB => 0;
    [Pending] public int GoalChainCountC => 0;
    [Pending] public int GoalChainTotalCount => 0;
    [Pending] public int CountCompleteGoalsInList(List<Goal>? goalList) => 0;
    [Pending] public int GoalsCompleteInChainA => 0;
    [Pending] public int GoalsCompleteInChainB => 0;
    [Pending] public int GoalsCompleteInChainC => 0;
    /// <summary>
    /// Goal.UpdateHomeStars passes this number on as the home's star count.
    /// </summary>
    [Pending] public int GoalsCompleteInAllChains => 0;
    [Pending] public int GoalsCompleteInCurrentStarSet => 0;
    [Pending] public int GoalsCompleteTotal => 0;
    [Pending] public int GetNumStarGoalsComplete() => 0;
    /// <summary>
    /// Goal.CheckIfLastGoal takes false to mean that the chain has nothing left to earn.
    /// </summary>
    [Pending] public bool HasUncompletedGoals(GoalChainID chainId) => false;
    [Pending] public List<Goal> AllStarGoals => ActiveStarGoals;
    [Pending] public void AddChainGoal(Goal goal) { }
    [Pending] public void TryVerifyUniqueLocalID_AndAddToGoalIDMap(Goal goal) { }
    [Pending] public void TryUpdateActiveGoalSetIfChainsExist() { }
    [Pending] public void UpdateGoalStarWhenComplete(Goal goal) { }
}
