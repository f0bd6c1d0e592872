namespace Zuvivi.Events;

/// <summary>One level of an event's ladder: the bar that leads to it, its mark and its two rewards.</summary>
public sealed class EventLadderStep : Component
{
    [Authored]
    public UI_EventProgressRewardItem goldCell { get; private set; } = null!;

    [Authored]
    public UI_EventProgressRewardItem normalCell { get; private set; } = null!;

    [Authored]
    private KitBar bar { get; set; } = null!;

    [Authored]
    private SceneObject reached { get; set; } = null!;

    [Authored]
    private Label levelLabel { get; set; } = null!;

    [Authored]
    private Label scoreLabel { get; set; } = null!;

    public void SetSlider(int level, int threshold, float fill)
    {
        bar.Show(fill, "");
        reached.SetActive(fill >= 1);
        levelLabel.Text = level.ToThousandthString();
        scoreLabel.Text = threshold.ToThousandthString();
    }
}
