namespace Zuvivi.BattlePass;

/// <summary>A trade of the ship's vault: board items and a price for other items. It is stored as JSON under these names.</summary>
public sealed record VaultConfigData
{
    public string SaveID = "";

    /// <summary>The id in the rewards table of what is given up; none in a random trade.</summary>
    public string? ChangeItems;

    /// <summary>"Coin", "Stone" or "Gem".</summary>
    public string ChangeCost = "";

    public int ChangeCostNum;
    public string? ChangeTarget;
    public int ChangeTimes;
    public List<GiftReward> item_Change = [];
    public List<GiftReward> item_Target = [];

    public static VaultConfigData FromRow(ExcelRow row) =>
        new()
        {
            SaveID = row["SaveID"],
            ChangeItems = row["ChangeItems"],
            ChangeCost = row["ChangeCost"],
            ChangeCostNum = row["ChangeCostNum"],
            ChangeTarget = row["ChangeTarget"],
            ChangeTimes = row["ChangeTimes"],
        };

    public CurrencyID GetCurrency() =>
        ChangeCost switch
        {
            "Coin" => CurrencyID.Emblems,
            "Stone" => CurrencyID.Stone,
            "Gem" => CurrencyID.Premium,
            _ => CurrencyID.NONE,
        };
}
