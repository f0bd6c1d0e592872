namespace Zuvivi.Ui;

/// <summary>A picture and one line in a list that is empty, has ended or is still loading.</summary>
public sealed class KitNotice : Component
{
    [Authored]
    private SpriteWidget picture { get; set; } = null!;

    [Authored]
    private Label label { get; set; } = null!;

    /// <param name="sprite">None keeps the picture that it has.</param>
    public void Show(string text, string? sprite = null)
    {
        label.Text = text;
        if (sprite is not null)
            picture.SpriteName = sprite;
        Object.SetActive(true);
    }

    public void Hide() => Object.SetActive(false);
}
