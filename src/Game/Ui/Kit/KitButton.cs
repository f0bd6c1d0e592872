namespace Zuvivi.Ui;

/// <summary>A button of the kit: its text, its colour and its click.</summary>
public sealed class KitButton : Component
{
    [Authored]
    private KitButtonColor look { get; set; }

    [Authored]
    private Button button { get; set; } = null!;

    [Authored]
    private SpriteWidget face { get; set; } = null!;

    [Authored]
    private Label label { get; set; } = null!;

    /// <summary>Colour of the outline around its text.</summary>
    internal Color Outline => Look.Outline;

    private (string Sprite, Color Outline) Look =>
        (button.IsEnabled ? look : KitButtonColor.Grey) switch
        {
            KitButtonColor.Green => ("kit_button_leaf", Color.FromBytes(0x1d, 0x6b, 0x43)),
            KitButtonColor.Gold => ("kit_button_gold", Color.FromBytes(0x9a, 0x55, 0x12)),
            KitButtonColor.Blue => ("kit_button_sky", Color.FromBytes(0x17, 0x5a, 0x8c)),
            KitButtonColor.Red => ("kit_button_rose", Color.FromBytes(0x8c, 0x1f, 0x3c)),
            _ => ("kit_button_stone", Color.FromBytes(0x45, 0x4d, 0x68)),
        };

    public void SetText(string text) => label.Text = text;

    /// <summary>Replaces the listener set before. A disabled button doesn't call it.</summary>
    public void SetClick(Action action)
    {
        button.ClearClicks();
        button.Clicked += action;
    }

    public void SetColor(KitButtonColor color)
    {
        look = color;
        (face.SpriteName, label.EffectColor) = Look;
    }

    /// <summary>A disabled button is grey and ignores clicks.</summary>
    public void SetInteractable(bool interactable)
    {
        button.IsEnabled = interactable;
        SetColor(look);
    }
}
