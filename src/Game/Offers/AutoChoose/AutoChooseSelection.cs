/*
 * Shows one of the selections that AutoChooseShopSystem keeps, picked by type, and starts its
 * purchase. RefreshCurrentSellectItem fills the slots, hands each of them RefreshPrice as a
 * callback, and then calls it itself. The selection stays in the shop system; this component reads
 * it anew for each refresh and click.
 */
using static Zuvivi.Offers.AutoChooseShopSystem;

namespace Zuvivi.Offers;

/// <summary>One of the two selections of nests: its slots, its price, its bonus gems and its buy button.</summary>
public sealed class AutoChooseSelection : Component
{
    private const float OriginalPriceFactor = 1.5f;

    [Authored]
    private ShopPopupUIType type { get; set; }

    [Authored]
    private SceneObject slots { get; set; } = null!;

    [Authored]
    private StorePriceQuery price { get; set; } = null!;

    [Authored]
    private Label bonusCountLabel { get; set; } = null!;

    private static AutoChooseShopSystem Market => AutoChooseShopSystem.Instance;

    public void RefreshCurrentSellectItem()
    {
        var selected = Market.GetSortSelectedItemList(type);
        for (int i = 0; i < slots.Children.Count; i++)
        {
            // Past the end of the selection this gives a null item and count 0, so leftover slots
            // are reset too.
            var (item, count) = selected.ElementAtOrDefault(i);
            slots.Children[i].Get<UI_AutoChooseShopItem>()!.SetItemInfo(RefreshPrice, type, item, count);
        }
        price.Price.Button.SetClick(ClickBuyBtn);
        RefreshPrice();
    }

    public void RefreshPrice()
    {
        Market.CalculatePriceValid(Market.SelectionOf(type), out float original, out var pack);
        // Only the shop shows the points that a purchase earns.
        if (pack is not null && type == ShopPopupUIType.AutoChooseShop)
            price.Price.Show(pack);
        else
            price.Price.HidePoints();
        // Rounded up to a whole number: an original price of 10.2 gives 15.3 and shows 16.
        int worth = (int)MathF.Ceiling(original * OriginalPriceFactor);
        price.Ask(
            pack,
            worth > 0 ? LocalizedText.Get("Shop/Vouchers").Replace("{0}", worth.ToThousandthString(), StringComparison.Ordinal) : ""
        );
        bonusCountLabel.Text = NumberText.Of($"+{(pack is null ? 0 : MarketUtils.GetMarketGiveGems(pack))}");
    }

    public void ClickBuyBtn()
    {
        var selection = Market.SelectionOf(type);
        // The price is worked out again at the click. The null check is needed because an empty
        // selection counts as valid but has no pack, and only a pack that passes is filled with
        // the selection.
        if (Billing.Ready && Market.CalculatePriceValid(selection, out _, out var pack) && pack is not null)
            Billing.TryMakePurchase(AddRewardToPackDef(selection, pack));
    }
}
