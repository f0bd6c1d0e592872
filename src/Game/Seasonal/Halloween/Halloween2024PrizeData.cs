namespace Zuvivi.Seasonal;

/// <summary>A prize that a jar may hold.</summary>
public sealed class Halloween2024PrizeData(ExcelRow row)
{
    public int ID { get; } = row["ID"];

    public GiftReward Goods { get; } = new() { name = row["Item"], num = row["Num"] };

    public int Weight { get; } = row["Weight"];
}
