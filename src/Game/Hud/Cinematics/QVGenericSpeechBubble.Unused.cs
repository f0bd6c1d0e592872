namespace Zuvivi.Hud;

/// <summary>The host's bubble with an icon, a text and perhaps a second line.</summary>
public sealed class QVGenericSpeechBubble : Component
{
    [Authored]
    private SpriteWidget iconSprite { get; set; } = null!;

    [Authored]
    private Label textLabel { get; set; } = null!;

    [Authored]
    private Label infoLabel { get; set; } = null!;

    public void SetInfo(string iconName, string text, string info)
    {
        (iconSprite.SpriteName, textLabel.Text, infoLabel.Text) = (iconName, text, info);
        infoLabel.SetActive(info.Length > 0);
    }
}
