namespace Zuvivi.Stores;

/// <summary>The gems that the ticket would pay for one row.</summary>
public sealed class UI_StarFund_Card_Popup : Component
{
    [Authored]
    private Label num { get; set; } = null!;

    [Authored]
    private KitIcon icon { get; set; } = null!;

    public void SetInfo(StarFundConfigData row)
    {
        num.Text = NumberText.Of($"x{row.paidGemNum}");
        icon.ShowPicture(PremiumCurrencyPackDefinition.GetGemsTemplateName(row.paidGemNum));
    }
}
