namespace Zuvivi.Offers;

/// <summary>What a pack is worth, in percent of its price. Hidden for a pack without that value.</summary>
public sealed class PackWorthBadge : Component
{
    [Authored]
    private Label label { get; set; } = null!;

    public void Show(PremiumCurrencyPackDefinition pack) => Show(pack.PackWorth > 0 ? NumberText.Percent($"{pack.PackWorth}") : "");

    public void Show(string text)
    {
        label.Text = NumberText.PercentFrom(text);
        Object.SetActive(text.Length > 0);
    }
}
