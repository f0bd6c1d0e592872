using System.Globalization;

namespace Zuvivi.Items;

/// <summary>The gems that some items cost at home before their first tap. Videos take something off.</summary>
public sealed class OpeningPrice(DrawnObject item)
{
    public bool IsPaid { get; internal set; }

    /// <summary>The next tap asks for it.</summary>
    public bool IsDue => !IsPaid && IsAsked;

    /// <summary>It was paid, and the item merges with nothing any more.</summary>
    public bool IsUnlocked => IsPaid && IsAsked;

    private bool IsAsked => item.Definition?.TapBehavior is { HasOnTapGemCost: true } && Game.InAHomeArea;

    /// <summary>The preference that counts the gems that videos took off the price of an item.</summary>
    public static string ReductionKey(string? guid) => "ReduceOpenChestCost_" + guid;

    /// <summary>The player agreed to pay.</summary>
    public void Pay()
    {
        if (item.Definition is not { TapBehavior: { } taps } definition || IsPaid || !item.Verify())
            return;
        int left = taps.OnTapGemCost - ReductionOf(taps.OnTapGemCost);
        int price = left;
        bool isDiscounted = OpenBoxManager.IsOBOpen() && definition.HasCategory(CategoryID.TreasureChests);
        if (isDiscounted)
            price = (int)MathF.Ceiling(OpenBoxManager.GetTakeOff() * price);
        if (!Currencies.CanAfford(CurrencyID.Premium, price))
        {
            QVAnalyticsHelper.ia_analysis_action("ia_gems_lack");
            return;
        }
        if (isDiscounted)
            QVAnalyticsHelper.OpenBox_ReduceGem(definition.TemplateName, left, price);
        using var save = QVSaveLoad.Together();
        ForgetReduction();
        Currencies.Charge(CurrencyID.Premium, price, "itemUnlock_" + definition.TemplateName);
        if (definition.HasCategory(CategoryID.NestVaults))
        {
            int bought = UtilRecorder.Instance.GetElfChestBuyNum() + 1;
            UtilRecorder.Instance.SetElfChestBuyNum(bought);
            QVAnalyticsHelper.TrackSimpleEvent(
                string.Create(CultureInfo.InvariantCulture, $"BuyElfChest_{bought}_{definition.TemplateName}")
            );
        }
        AdjustEvents.OnChestOpenedWithGem();
        IsPaid = true;
        item.TryRemoveLock(playUnlockVFXandAudio: true);
    }

    public void ForgetReduction() => Preferences.Delete(ReductionKey(item.GUID_String));

    private int ReductionOf(int cost)
    {
        int reduction = Preferences.GetInt(ReductionKey(item.GUID_String));
        if (reduction >= 0 && reduction <= cost)
            return reduction;
        Session.Log.Warning("reduceOpenChestCost value is invalid");
        return Math.Clamp(reduction, 0, cost);
    }
}
