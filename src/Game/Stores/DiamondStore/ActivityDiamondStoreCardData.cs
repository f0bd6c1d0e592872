namespace Zuvivi.Stores;

/// <summary>A card of the gem store: what it sells, for how much and how often.</summary>
public sealed record ActivityDiamondStoreCardData(
    string GroupId,
    int CardId,
    int Type,
    string ItemId,
    int Amount,
    int Cost,
    int Discount,
    int Weight,
    int Limit
)
{
    public ActivityDiamondStoreCardData(ExcelRow row)
        : this(
            row["GroupId"],
            row["CardId"],
            row["Type"],
            row["Item"],
            row["Amount"],
            row["Cost"],
            row["Discount"],
            row["Weight"],
            row["Limit"]
        ) { }
}
