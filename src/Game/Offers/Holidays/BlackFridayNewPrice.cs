namespace Zuvivi.Offers;

/// <summary>A sale's price beside the struck one.</summary>
public sealed class BlackFridayNewPrice : Component
{
    [Authored]
    private Label originLabel { get; set; } = null!;

    [Authored]
    private Label newLabel { get; set; } = null!;

    public void SetInfo(string originPrice, string newPrice) => (originLabel.Text, newLabel.Text) = (originPrice, newPrice);
}
