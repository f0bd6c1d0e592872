using System.Globalization;

namespace Zuvivi.Offers;

/// <summary>Shows a pack's price on a button once the store has answered, and ignores answers for other packs.</summary>
public sealed class StorePriceQuery : Component
{
    private PremiumCurrencyPackDefinition? pack;
    private string originalPrice = "";
    private Action<string>? titled;

    [Authored]
    public PackPriceButton Price { get; private set; } = null!;

    /// <param name="asked">Null shows a price of 0.</param>
    /// <param name="original">A price to show struck through.</param>
    /// <param name="showTitle">Gets the pack's name, if the store has one.</param>
    public void Ask(PremiumCurrencyPackDefinition? asked, string original = "", Action<string>? showTitle = null)
    {
        (pack, originalPrice, titled) = (asked, original, showTitle);
        Show(asked is null ? "0" : PremiumCurrencyPackDefinition.UnknownPrice);
        UIUtil.OnMarketDisplayAction -= MarketPaymentAction;
        UIUtil.OnMarketDisplayAction += MarketPaymentAction;
        UIUtil.SearchMarketPaymentAsyn(asked);
    }

    public void MarketPaymentAction(int payId, Dictionary<string, object?> info)
    {
        if (pack is null || pack.BillingID != payId.ToString(CultureInfo.InvariantCulture))
            return;
        Show(info.GetValueOrDefault("price") as string ?? PremiumCurrencyPackDefinition.GetPriceByBillingId(pack.BillingID));
        if (info.GetValueOrDefault("title") is string { Length: > 0 } title)
            titled?.Invoke(PackUtil.OptimizePackName(title));
    }

    protected override void OnDisabled() => UIUtil.OnMarketDisplayAction -= MarketPaymentAction;

    private void Show(string price) => Price.Price.Show(KitPrice.VoucherIcon, price, originalPrice);
}
