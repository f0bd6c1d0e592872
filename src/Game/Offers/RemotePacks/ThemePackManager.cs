namespace Zuvivi.Offers;

/// <summary>A dated pair of remote packs for each day; buying both unlocks a free card of gems.</summary>
public sealed partial class ThemePackManager() : RemotePackManager("themePack_SaveID_", "BuyThemePack")
{
    /// <summary>Its flag in the records; 1 and 2 are those of the paid packs.</summary>
    public const int FreeCard = 3;
    private const int RewardsPerPack = 3;

    public static ThemePackManager Instance => Session.Of<ThemePackManager>();

    protected override string RemoteValue => RemoteConfig.Instance.TryGet_ThemePackJson;

    protected override bool IsUnlocked => DrawnObject.TotalZuviviPower >= 25;

    protected override bool IsOffered => IsRefreshedToday && !Records.GetThemePackBuyRecord(FreeCard);

    protected override bool DrawsFromGroups => true;

    private static bool IsRefreshedToday => !Since.IsNewDay(Records.GetThemePackPackRefreshTime());

    public List<PremiumCurrencyPackDefinition>? GetPackDefinitions() => GetPackDefinitionsCount() > 0 ? packDefinitions : null;

    /// <param name="index">The number after "pay" in the bought pack's save id. Without a pair there is no flag to set for it.</param>
    public void UpdatePackData(bool isGetFreePack, int index)
    {
        if (isGetFreePack)
            Records.SetThemePackBuyRecord(FreeCard, true);
        else if (packDefinitions is [var first, ..])
            Records.SetThemePackBuyRecord(index == PackUtil.PayNumber(first) ? 1 : 2, true);
    }

    protected override void RecordPurchase(PremiumCurrencyPackDefinition pack) => UpdatePackData(false, PackUtil.PayNumber(pack));

    protected override void OnRequestConfigSuccess()
    {
        if (IsRefreshedToday)
            return;
        Records.SetThemePackPackRefreshTime(TimeUtils.UtcNow);
        for (int flag = 1; flag <= FreeCard; flag++)
            Records.SetThemePackBuyRecord(flag, false);
    }

    protected override IEnumerable<string> RewardsOf(Dictionary<string, object?> alternative) =>
        Enumerable.Range(1, RewardsPerPack).Select(number => ServerUtils.GetString(alternative, $"item_{number}"));

    /// <summary>The pair that has begun and whose successor hasn't.</summary>
    protected override List<PremiumCurrencyPackDefinition> Choose(List<(PremiumCurrencyPackDefinition Pack, DateTime Date)> listed)
    {
        var byDate = listed.OrderBy(each => each.Date).ToList();
        for (int i = 0; i + 1 < byDate.Count; i += 2)
            if (!TimeUtils.IsFuture(byDate[i].Date) && (i + 2 == byDate.Count || TimeUtils.IsFuture(byDate[i + 2].Date)))
                return [byDate[i].Pack, byDate[i + 1].Pack];
        return [];
    }
}
