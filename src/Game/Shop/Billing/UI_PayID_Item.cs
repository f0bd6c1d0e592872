/*
 * Shows one pack in a row and wires its buy button. SetPackInfo comes first and puts in
 * placeholder texts, which SetPriceInfo overwrites once the store's answer is known.
 */
namespace Zuvivi.Shop;

/// <summary>A line of the list of billing ids: a pile of gems, the store's title, and the button that buys it.</summary>
public sealed class UI_PayID_Item : Component
{
    [Authored]
    private KitIcon icon { get; set; } = null!;

    [Authored]
    private Label description { get; set; } = null!;

    [Authored]
    private PackPriceButton cost { get; set; } = null!;

    public void SetPackInfo(PremiumCurrencyPackDefinition pack)
    {
        ResetIcon(pack.NumberOfGems);
        SetPriceInfo(PremiumCurrencyPackDefinition.UnknownPrice, LocalizedText.Get("Dialogs/DailyPack_MysteryOffer_Title"));
        // The click holds on to this pack, so a row reused for another pack needs SetPackInfo
        // again.
        cost.Button.SetClick(() => Billing.TryMakePurchase(pack));
    }

    public void SetPriceInfo(string price, string desc)
    {
        cost.ShowText(price);
        description.Text = desc;
    }

    /// <summary>
    /// These limits differ from GetGemsTemplateName: 250 gems give Tiny here but Small there.
    /// </summary>
    public void ResetIcon(int gems) =>
        icon.ShowPicture(
            gems switch
            {
                < 100 => "PremiumPack_Handful",
                < 300 => "PremiumPack_Tiny",
                < 1000 => "PremiumPack_Small",
                < 3000 => "PremiumPack_Medium",
                _ => "PremiumPack_Large",
            }
        );
}
