/*
 * Decides whether an item must be paid for before it opens, and takes the payment.
 * TapPaymentConfirmed works out the price from the tap cost, the reduction stored for this item
 * and a possible sale, charges it, then marks the item as paid and removes its lock. Other methods
 * tell whether bundle chests are still locked because their purchase is missing.
 */
using System.Globalization;

namespace Zuvivi.Items;

// What costs gems to open, and what was bought with money.
public partial class DrawnObject
{
    /// <summary>
    /// Once true, the item asks for no more gems and TapPaymentConfirmed returns at once.
    /// </summary>
    public bool m_onTapCostPaid;

    public bool OnTapRequiresPayment => !m_onTapCostPaid && HasPriceAtHome;

    public bool WasUnlockedWithGems => m_onTapCostPaid && HasPriceAtHome;

    private bool HasPriceAtHome => Definition?.TapBehavior is { HasOnTapGemCost: true } && Game.InAHomeArea;

    /// <summary>
    /// Holds the item's own guid, so a reduction earned for one chest doesn't lower the price of
    /// another.
    /// </summary>
    private string ReducedPriceKey => "ReduceOpenChestCost_" + m_guidString;

    /// <summary>The player agreed to pay for opening the item.</summary>
    public void TapPaymentConfirmed()
    {
        if (Definition is not { TapBehavior: { } taps } definition || m_onTapCostPaid || !Verify())
            return;
        // A cost of 10 with a reduction of 3 leaves 7; left keeps that figure for the statistics
        // while price may still fall.
        int cost = taps.OnTapGemCost, left = cost - GetPriceReduction(cost), price = left;
        bool isDiscounted = OpenBoxManager.IsOBOpen() && definition.HasCategory(CategoryID.TreasureChests);
        if (isDiscounted)
            price = (int)MathF.Ceiling(OpenBoxManager.GetTakeOff() * price);
        // Nothing has been changed yet, so a player short of gems keeps the reduction for the next
        // try.
        if (!Currencies.CanAfford(CurrencyID.Premium, price))
        {
            QVAnalyticsHelper.ia_analysis_action("ia_gems_lack");
            return;
        }
        if (isDiscounted)
            QVAnalyticsHelper.OpenBox_ReduceGem(definition.TemplateName, left, price);
        // Stays open until the method returns, so the used reduction, the charge and the removed
        // lock fall within it.
        using var save = QVSaveLoad.Together();
        Preferences.Delete(ReducedPriceKey);
        Currencies.Charge(CurrencyID.Premium, price, "itemUnlock_" + definition.TemplateName);
        if (definition.HasCategory(CategoryID.NestVaults))
        {
            int bought = UtilRecorder.Instance.GetElfChestBuyNum() + 1;
            UtilRecorder.Instance.SetElfChestBuyNum(bought);
            QVAnalyticsHelper.TrackSimpleEvent(string.Create(CultureInfo.InvariantCulture, $"BuyElfChest_{bought}_{definition.TemplateName}"));
        }
        AdjustEvents.OnChestOpenedWithGem();
        // Set before the lock goes, so OnTapRequiresPayment is already false when TryRemoveLock
        // runs.
        m_onTapCostPaid = true;
        TryRemoveLock(playUnlockVFXandAudio: true);
    }

    public bool IsLockedStarterBundleObject() => HasCategory(CategoryID.StarterBundle_1) && !ShopSaveManager.DidPurchaseStarterPack;

    /// <summary>
    /// The prefix is compared with its capitals, but the purchase is looked up in lower case.
    /// </summary>
    public bool IsLockedTimedBundleChest() => GetTemplateName.StartsWith("TimedBundleChest_", StringComparison.Ordinal)
        && !ShopSaveManager.HasPurchasedTimedBundleChest(GetTemplateName.ToLowerInvariant());

    public bool IsTimeChest() => GetTemplateName.StartsWith("Time_Chest", StringComparison.Ordinal);

    // Videos watched have taken something off the price.
    private int GetPriceReduction(int cost)
    {
        int reduction = Preferences.GetInt(ReducedPriceKey);
        if (reduction >= 0 && reduction <= cost)
            return reduction;
        Session.Log.Warning("reduceOpenChestCost value is invalid");
        // Brings a bad value into range: -2 becomes 0, and 15 on a cost of 10 becomes 10, so the
        // price can't rise or fall below zero.
        return Math.Clamp(reduction, 0, cost);
    }
}
