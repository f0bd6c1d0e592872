namespace Zuvivi.Stores;

/// <summary>A row of the star fund: the stars that it needs and the gems that it pays.</summary>
public sealed class StarFundConfigData(ExcelRow row)
{
    /// <summary>Unique across all fund levels.</summary>
    public string ID { get; } = row["ID"];

    public int level { get; } = row["level"];

    public int phase { get; } = row["phase"];

    public int starNum { get; } = row["starNum"];

    public int freeGemNum { get; } = row["freeGemNum"];

    public int paidGemNum { get; } = row["paidGemNum"];

    /// <summary>Names one of its two rewards in storage and in the cloud copy.</summary>
    public string RewardKey(bool vip) => vip ? ID + "_V" : ID;
}
