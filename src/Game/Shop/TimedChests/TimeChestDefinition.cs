namespace Zuvivi.Shop;

/// <summary>What a timed chest sells, and for how long.</summary>
public sealed class TimeChestDefinition(ExcelRow row)
{
    /// <summary>In lower case.</summary>
    public string ItemId { get; } = row["Item"].String().ToLowerInvariant();

    public string PayId { get; } = row["PayID"];

    public int ExpireSeconds { get; } = row["Time"];

    public List<GiftReward> GiftRewards { get; } = GameUtil.GetGiftRewards(row["Items"]);

    /// <summary>The percentage on the offer's badge.</summary>
    public int Discount { get; } = row["Discount"];
}
