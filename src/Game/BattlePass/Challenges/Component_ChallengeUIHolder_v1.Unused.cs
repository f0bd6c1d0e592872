/*
 * Shows the time limit and the reward of a level's challenge, taking both texts from the newer
 * components so that the two blocks word them alike.
 */
namespace Zuvivi.BattlePass;

/// <summary>The older challenge block of the level info, which shows only the next attempt.</summary>
public sealed class Component_ChallengeUIHolder_v1 : Component
{
    [Authored]
    private Label ChallengeTimeLimit { get; set; } = null!;

    [Authored]
    private Label RewardDescription { get; set; } = null!;

    [Authored]
    private KitIcon RewardIcon { get; set; } = null!;

    public void Init(LevelData levelData)
    {
        ChallengeTimeLimit.Text = Component_ChallengeUIHolder_v2.GetTimeLimitText(levelData);
        // Without challenge data or a known reward only the time limit is filled in.
        if (levelData.GetChallengeV2Data()?.Reward is not { } reward)
            return;
        RewardIcon.ShowReward(reward.TemplateName);
        RewardDescription.Text = Component_ChallengeReward.Describe(reward);
    }
}
