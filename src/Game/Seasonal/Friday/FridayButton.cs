namespace Zuvivi.Seasonal;

/// <summary>The Friday activity's button as the level map has it: with the stars in place of the countdown.</summary>
public sealed class FridayButton : Component
{
    private const float ProgressWidth = 150;

    [Authored]
    private SpriteWidget countdownBG { get; set; } = null!;

    [Authored]
    private Label countdownLabel { get; set; } = null!;

    [Authored]
    private SceneObject effect { get; set; } = null!;

    public void ShowProgress(string text, bool hasReward)
    {
        countdownBG.Size = countdownBG.Size with { X = ProgressWidth };
        countdownLabel.Text = text;
        effect.SetActive(hasReward);
    }
}
