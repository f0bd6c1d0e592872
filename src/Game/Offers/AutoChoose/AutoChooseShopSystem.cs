/*
 * Lets the player put together a pack of nests and finds the market pack that fits its total
 * price. There are two selections, each mapping item ids to counts and each with its own limit of
 * kinds. A change goes through TryChangeSellectItem, which tests it with TryAddSelected and
 * CalculatePriceValid before it touches the real selection. CalculatePriceValid fills the
 * catalogue itself, so callers need no earlier call. For a purchase, the pack it returns goes to
 * AddRewardToPackDef.
 */
using Selection = System.Collections.Generic.OrderedDictionary<string, int>;

namespace Zuvivi.Offers;

/// <summary>A nest of the market and the price of one.</summary>
public readonly record struct AutoChooseShop_ItemData(string itemId, float singlePrice);

/// <summary>Packs that the player assembles from the market's nests. The selections are kept for one run.</summary>
public sealed partial class AutoChooseShopSystem : SingletonClass<AutoChooseShopSystem>
{
    public const int maxSelectCount_AutoChooseShop = 8;
    public const int maxSelectCount_ElvesOfferPack = 4;

    /// <summary>
    /// The same entries as the sorted list, keyed by item id, so that PriceOf can look them up.
    /// </summary>
    private readonly Dictionary<string, AutoChooseShop_ItemData> totalShowItemDataDict = [];

    public enum ShopPopupUIType
    {
        AutoChooseShop = 0,
        ElvesOfferPack = 1,
    }

    public List<AutoChooseShop_ItemData> totalShowItemDataSortList { get; } = [];

    public Selection selectedItemDict_AutoChooseShop { get; } = [];

    public Selection selectedItemDict_ElvesOfferPack { get; } = [];

    private bool hasRefresh => totalShowItemDataSortList.Count > 0;

    public static bool JustifyItemSelected(Selection selectedDict, string? itemId) =>
        !string.IsNullOrEmpty(itemId) && selectedDict.GetValueOrDefault(itemId) > 0;

    public static bool TryAddSelected(Selection selectedDict, string itemId, int newCount, int maxCount)
    {
        // The limit counts kinds, not pieces: with 8 of 8 kinds chosen, a ninth is refused, but a
        // new count for a chosen one still passes.
        if (!selectedDict.ContainsKey(itemId) && selectedDict.Count >= maxCount)
        {
            Toast.ShowTip(
                LocalizedText.Get("SuperMarket/ItemNumLimit").Replace("8", $"{maxCount}", StringComparison.Ordinal),
                InfoTextColorID.Red
            );
            return false;
        }
        selectedDict[itemId] = newCount;
        return true;
    }

    /// <summary>Fills a market pack with a selection. The delivery empties it again.</summary>
    public static PremiumCurrencyPackDefinition AddRewardToPackDef(Selection selectedItemDict, PremiumCurrencyPackDefinition def)
    {
        (def.GiftRewards, def.NumberOfGems) = ([], MarketUtils.GetMarketGiveGems(def));
        // Writes into the pack it was given and returns that same object, so whatever else holds
        // the pack sees these items too.
        def.BundleItems = [.. selectedItemDict.Select(entry => new BundleItem(entry.Key, BundleItemType.IN_GAME_ITEM, entry.Value))];
        return def;
    }

    public Selection SelectionOf(ShopPopupUIType type) =>
        type == ShopPopupUIType.AutoChooseShop ? selectedItemDict_AutoChooseShop : selectedItemDict_ElvesOfferPack;

    /// <summary>
    /// A copy in the order in which the kinds were added. A new count keeps a kind's place; one
    /// that was removed and added again goes last.
    /// </summary>
    public List<KeyValuePair<string, int>> GetSortSelectedItemList(ShopPopupUIType type) => [.. SelectionOf(type)];

    /// <summary>Fills the catalogue, once the market has something to show.</summary>
    public void GetTotalShowItemData()
    {
        // While the market's list is empty this stays false, so later calls try again. Once
        // filled, the catalogue and its prices aren't read again.
        if (hasRefresh)
            return;
        foreach (var info in MarketUtils.ShowList())
            totalShowItemDataSortList.Add(totalShowItemDataDict[info.name] = new AutoChooseShop_ItemData(info.name, info.price));
    }

    public bool TryChangeSellectItem_AutoChooseShop(string itemId, int newCount) =>
        TryChangeSellectItem(selectedItemDict_AutoChooseShop, itemId, newCount, maxSelectCount_AutoChooseShop);

    public bool TryChangeSellectItem_ElvesOfferPack(string itemId, int newCount) =>
        TryChangeSellectItem(selectedItemDict_ElvesOfferPack, itemId, newCount, maxSelectCount_ElvesOfferPack);

    public bool TryChangeSellectItem(ShopPopupUIType type, string itemId, int newCount) =>
        type == ShopPopupUIType.AutoChooseShop
            ? TryChangeSellectItem_AutoChooseShop(itemId, newCount)
            : TryChangeSellectItem_ElvesOfferPack(itemId, newCount);

    /// <returns>False, with a tip, when the change would pass the limit of kinds or the highest price level.</returns>
    public bool TryChangeSellectItem(Selection selectedItemDict, string itemId, int newCount, int maxCount)
    {
        if (string.IsNullOrEmpty(itemId))
            return false;
        // A count of zero or less removes the kind without testing the limits, and succeeds even
        // if it wasn't selected.
        if (newCount <= 0)
        {
            selectedItemDict.Remove(itemId);
            return true;
        }
        // Tested on a copy, so that a refused change leaves the player's selection as it was.
        var changed = new Selection(selectedItemDict);
        if (!TryAddSelected(changed, itemId, newCount, maxCount))
            return false;
        if (!CalculatePriceValid(changed, out _, out _))
        {
            Toast.ShowTip(
                LocalizedText.Get("SuperMarket/PriceLimit").Replace("{0}", $"{maxCount}", StringComparison.Ordinal),
                InfoTextColorID.Red
            );
            return false;
        }
        // The selection is changed in place and not swapped for the copy, since SelectionOf hands
        // out this very object.
        selectedItemDict[itemId] = newCount;
        return true;
    }

    /// <param name="packDefinition">Null for a selection that costs nothing.</param>
    public bool CalculatePriceValid(Selection? selectDict, out float originalPrice, out PremiumCurrencyPackDefinition? packDefinition)
    {
        GetTotalShowItemData();
        // Two nests at 1.5 and one at 4 make 7. A null selection makes 0.
        originalPrice = selectDict?.Sum(entry => PriceOf(entry.Key) * entry.Value) ?? 0;
        packDefinition = originalPrice > 0 ? MarketUtils.GetMarketPricePackage_ByOriginalPrice(originalPrice) : null;
        // A total of 0 is valid although it has no pack, so that a selection can be empty. A total
        // above 0 is valid only when the market has a pack for it.
        return originalPrice <= 0 || packDefinition is not null;
    }

    // The market accepts only prices above zero.
    private float PriceOf(string itemId)
    {
        // An unknown id is logged and then adds 0 to the total, because the failed lookup leaves a
        // default item.
        if (!totalShowItemDataDict.TryGetValue(itemId, out var item))
            Session.Log.Error("cannot find Key!" + itemId);
        return item.singlePrice;
    }
}
