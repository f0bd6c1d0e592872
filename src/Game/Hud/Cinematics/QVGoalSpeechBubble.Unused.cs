namespace Zuvivi.Hud;

/// <summary>The host's bubble with an item and a count.</summary>
public sealed class QVGoalSpeechBubble : Component
{
    [Authored]
    private KitIcon icon { get; set; } = null!;

    [Authored]
    private Label countLabel { get; set; } = null!;

    public void SetInfo(string templateName, int count)
    {
        icon.ShowReward(templateName);
        countLabel.Text = count.ToThousandthString();
    }
}
