namespace Zuvivi.Seasonal;

/// <summary>The Friday activity's button: with a countdown on the HUD, with the stars on the level map.</summary>
public sealed class FridayButton : Component
{
    private const float ProgressWidth = 150;

    private (bool IsOpen, TimeSpan Left)? shown;

    [Authored] private SpriteWidget countdownBG { get; set; } = null!;
    [Authored] private Label countdownLabel { get; set; } = null!;
    [Authored] private SceneObject pip { get; set; } = null!;
    [Authored] private SceneObject effect { get; set; } = null!;

    /// <param name="left">Whole seconds until the end, or until the start while it is announced.</param>
    public void ShowCountdown(bool isOpen, TimeSpan left, bool hasReward)
    {
        pip.SetActive(hasReward);
        if (shown == (isOpen, left))
            return;
        shown = (isOpen, left);
        UIUtil.SetCountDownUI(isOpen, countdownBG, countdownLabel);
        countdownLabel.Text = UIUtil.GetFormatTime_BySecond_TwoUnit(left);
    }

    public void ShowProgress(string text, bool hasReward)
    {
        countdownBG.Size = countdownBG.Size with { X = ProgressWidth };
        countdownLabel.Text = text;
        effect.SetActive(hasReward);
    }
}
