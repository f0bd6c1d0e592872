/*
 * Shows one attempt either as a trophy with a time or as a prize with icon and text, as isComplete
 * tells Init. Describe is static because the older challenge block uses the same text.
 */
namespace Zuvivi.BattlePass;

/// <summary>One attempt of a challenge in the level info: its prize, or a trophy once it is won.</summary>
public sealed class Component_ChallengeReward : Component
{
    [Authored]
    private SceneObject PrizeContainer { get; set; } = null!;

    [Authored]
    private SceneObject TrophyContainer { get; set; } = null!;

    [Authored]
    private Label RewardDescription { get; set; } = null!;

    [Authored]
    private KitIcon RewardIcon { get; set; } = null!;

    [Authored]
    private Label TimeTakenLabel { get; set; } = null!;

    public static string Describe(MatchObjectDefinition reward) =>
        reward is MonsterDefinition ? NumberText.Of($"{reward.Name}\n({LocalizedText.ZuviviPower} {reward.ZuviviPower})") : reward.Name;

    public void Init(MatchObjectDefinition? reward, bool isComplete, int seconds)
    {
        // Both containers are set on each call, so a slot that is filled again doesn't keep its
        // former side.
        TrophyContainer.SetActive(isComplete);
        PrizeContainer.SetActive(!isComplete);
        if (isComplete)
        {
            // Component_ChallengeUIHolder_v2 passes the attempt's time limit here.
            TimeTakenLabel.Text = Component_LevelTimer.FormatTimeSpan(seconds);
        }
        else if (reward is null)
        {
            // Only an open attempt needs its reward; without one the icon and text stay as they
            // were.
            Session.Log.Error("def is null");
        }
        else
        {
            RewardIcon.ShowReward(reward.TemplateName);
            RewardDescription.Text = Describe(reward);
        }
    }
}
