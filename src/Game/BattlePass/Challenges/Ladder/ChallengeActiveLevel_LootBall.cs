namespace Zuvivi.BattlePass;

/// <summary>A bubble beside an unfinished ladder level that shows its prizes in turn.</summary>
public sealed class ChallengeActiveLevel_LootBall : Component
{
    private const float SecondsPerReward = 4;

    private List<string> rewards = [];
    private int templateNameIndex;
    private float timer;

    [Authored]
    private SceneObject whiteBubble { get; set; } = null!;

    [Authored]
    private SceneObject yellowBubble { get; set; } = null!;

    [Authored]
    private SceneObject glowEffect { get; set; } = null!;

    [Authored]
    private KitIcon innerSprite { get; set; } = null!;

    public void SetInfo(bool isShow, List<string> rewards)
    {
        this.rewards = rewards;
        Object.SetActive(isShow && rewards.Count > 0);
        if (!Object.Active)
            return;
        (templateNameIndex, timer) = (rewards.Count - 1, 0);
        SetNewSprite();
        SetRewardEffect();
    }

    protected override void OnFrame()
    {
        if (rewards.Count < 2 || (timer += Session.Clock.UnscaledFrameTime) <= SecondsPerReward)
            return;
        (templateNameIndex, timer) = ((templateNameIndex + 1) % rewards.Count, 0);
        SetNewSprite();
    }

    private void SetNewSprite() => innerSprite.ShowReward(rewards[templateNameIndex]);

    private void SetRewardEffect()
    {
        whiteBubble.SetActive(rewards.Count == 1);
        yellowBubble.SetActive(rewards.Count != 1);
        glowEffect.SetActive(rewards.Count != 1);
    }
}
