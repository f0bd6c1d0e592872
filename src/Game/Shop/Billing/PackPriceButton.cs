/*
 * Fills a buy button from a pack and the current sale. Show picks one of three price layouts,
 * places the discount badge and then decides about the points. The price helpers hide the points
 * themselves, so Show has to turn them on after calling one.
 */
namespace Zuvivi.Shop;

/// <summary>The button that buys a pack: its price in vouchers, the struck price of a discount, and the points that it earns.</summary>
public sealed class PackPriceButton : Component
{
    public KitButton Button => Price.Button;

    [Authored]
    public KitPrice Price { get; private set; } = null!;

    [Authored]
    private Label pointsLabel { get; set; } = null!;

    public void Show(PremiumCurrencyPackDefinition pack)
    {
        var sale = BlackFridayManager.Instance;
        string price = UIUtil.GetBillingIdPrice(pack) ?? "";
        string discounted = sale.BillingIdNow(pack);
        // An unchanged billing id means that no sale price applies. The pack may still have an
        // original id, whose price is then struck; otherwise its price stands alone. A changed id
        // shows the sale's price, with the normal one struck if the sale wants that.
        if (discounted == pack.BillingID && pack.Original_BillingId.Length > 0)
            ShowOriginal(price, PremiumCurrencyPackDefinition.GetPriceByBillingId(pack.Original_BillingId));
        else if (discounted == pack.BillingID)
            ShowText(price);
        else
            Price.Show(
                KitPrice.VoucherIcon,
                PremiumCurrencyPackDefinition.GetLocalPriceByBillingId(discounted),
                sale.ShowsOriginPrice ? price : ""
            );
        // The badge's position follows the button's size: 200 by 80 gives x = 30 - 100 = -70 and y
        // = 20.
        var size = Object.Get<Widget>()!.Size;
        sale.ShowDiscount(Object, pack, new Vector3(30 - size.X / 2, size.Y / 4, 0));
        var spending = CumulativePaymentManager.Instance;
        // No points while the spending event is closed or for a pack priced at "0". On sale they
        // are counted from the discounted price.
        if (spending.isOpen && UIUtil.GetBillingIdUSD(pack) != "0")
            ShowPoints(
                discounted == pack.BillingID
                    ? spending.CalculateScore(pack, false)
                    : CumulativePaymentManager.PointsOf(UIUtil.GetBillingIdUSD(discounted))
            );
        else
            HidePoints();
    }

    /// <summary>Any text beside the voucher, without a struck price or points.</summary>
    public void ShowText(string text)
    {
        Price.Show(KitPrice.VoucherIcon, text);
        HidePoints();
    }

    /// <summary>
    /// Switches the label's parent, so everything else under that parent disappears with the text.
    /// </summary>
    public void HidePoints() => pointsLabel.Object.Parent!.SetActive(false);

    private void ShowOriginal(string price, string original)
    {
        Price.Show(KitPrice.VoucherIcon, price, original);
        HidePoints();
    }

    private void ShowPoints(int points)
    {
        pointsLabel.Text = NumberText.Of($"+{points}");
        pointsLabel.Object.Parent!.SetActive(true);
    }
}
