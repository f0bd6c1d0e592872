namespace Zuvivi.Shop;

// The game itself doesn't call these.
public sealed partial class PremiumCurrencyPackDefinition
{
    public static string? GetPayIdBySaveId(string saveId) => GetDefinition(saveId)?.BillingID;

    public static PremiumCurrencyPackDefinition? GetTimedEventOffer() => GetDefinition("event_offer");

    public bool HasValueStamp => ValueStampText.Length > 0;

    /// <summary>Adds "name,count" to the pack: gems, a random member of a remote reward group, or an item.</summary>
    public void TryLoadUserPackItem(string text)
    {
        if (text.Split(',') is not [var name, var amount])
            return;
        int count = int.TryParse(amount, System.Globalization.CultureInfo.InvariantCulture, out int parsed) ? parsed : 1;
        if (name == "gems")
            NumberOfGems += count;
        else if (
            (name.StartsWith("group_", StringComparison.Ordinal) ? RemoteConfig.Instance.TryGetGroupRewardRandom(name) : name) is { } item
        )
            BundleItems.Add(new BundleItem(item, BundleItemType.IN_GAME_ITEM, count));
    }
}
