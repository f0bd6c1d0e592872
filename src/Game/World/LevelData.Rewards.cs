/*
 * Answers callers about challenge and progress rewards with constants: no challenge index is
 * valid, reward objects are null, the template name is empty, and costs, limits and win counts are
 * zero. None of the answers depends on the arguments or on the level's fields.
 */
namespace Zuvivi.Worlds;

public sealed partial class LevelData
{
    [Pending] public ChallengeLevelData? GetChallengeV2Data() => null;
    [Pending] public bool IsValidChallengeIndex(int challengeIndex) => false;
    [Pending] public float GetChallengeTimeLimit(int challengeIndex) => 0;
    [Pending] public MatchObjectDefinition? GetChallengeReward(int challengeIndex) => null;
    [Pending] public int GetChallengeRewardDupeCost(int challengeIndex) => 0;
    [Pending] public bool HasProgressRewards => false;
    [Pending] public int GetCurrentProgressRewardNumber() => 0;
    [Pending] public string GetProgressRewardTemplateName() => "";
    [Pending] public SceneObject? GetProgressRewardTemplate() => null;
    [Pending] public int GetTotalWinsNeededForThisProgressReward() => 0;
    [Pending] public int GetWinsNeededForNextReward() => 0;
    [Pending] public int GetProgressToProgressReward() => 0;
    [Pending] public float GetProgressPercentToProgressReward() => 0;
}
