namespace Zuvivi.Offers;

/// <summary>Up to three remote packs a day, bought in their order.</summary>
public sealed partial class DailyLimitPackManager() : RemotePackManager("dailyLimitPack_SaveID_", "BuyDailyLimitPack")
{
    private const int PerDay = 3;

    public static DailyLimitPackManager Instance => Session.Of<DailyLimitPackManager>();

    protected override string RemoteValue => RemoteConfig.Instance.TryGet_DailyLimitPackJson;

    protected override bool IsUnlocked => DrawnObject.TotalZuviviPower > 14 || IsWon("Level_1_3");

    protected override bool IsOffered => IsRefreshedToday && CurrentIndex < PerDay;

    protected override int CurrentIndex => Records.GetDailyLimitPackBuyNum();

    protected override bool DrawsFromGroups => true;

    private static bool IsRefreshedToday => !Since.IsNewDay(Records.GetDailyLimitPackRefreshTime());

    protected override void OnRequestConfigSuccess()
    {
        if (!IsRefreshedToday)
        {
            SetBought(0);
            Records.SetDailyLimitBundleItems([]);
        }
        if (GetPackDefinition(-1) is not { } pack)
            return;
        // The random contents stay the same over a restart.
        if (Records.GetDailyLimitBundleItems() is { Count: > 0 } stored)
            pack.BundleItems = stored;
        else
            Records.SetDailyLimitBundleItems(pack.BundleItems);
    }

    protected override void RecordPurchase(PremiumCurrencyPackDefinition pack)
    {
        SetBought(CurrentIndex + 1);
        if (GetPackDefinition(-1) is { } next)
            Records.SetDailyLimitBundleItems(next.BundleItems);
    }

    private static void SetBought(int count)
    {
        Records.SetDailyLimitPackRefreshTime(TimeUtils.UtcNow);
        Records.SetDailyLimitPackBuyNum(count);
    }
}
