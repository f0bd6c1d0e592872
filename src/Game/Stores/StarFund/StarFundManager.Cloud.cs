namespace Zuvivi.Stores;

// The star fund's section of the cloud copy.
public sealed partial class StarFundManager
{
    private const string VipField = "hasBuyVip";
    private const string OpenedField = "hasShowPopup";
    private const string LevelField = "starFundLevel";

    public Dictionary<string, object?> GetSaveData()
    {
        var data = new Dictionary<string, object?>
        {
            [VipField] = HasVip,
            [OpenedField] = WasOpened,
            [LevelField] = FundLevel,
        };
        foreach (var (row, vip) in Rewards(allConfigList).Where(reward => IsClaimed(reward.Row, reward.Vip)))
            data[row.RewardKey(vip)] = true;
        return data;
    }

    /// <summary>Never takes a claim back.</summary>
    public void ParseSaveData(string json)
    {
        if (string.IsNullOrEmpty(json))
            return;
        var data = Json.ReadDict(json);
        HasVip = ServerUtils.GetBool(data, VipField, HasVip);
        SetStarFundPopup(ServerUtils.GetBool(data, OpenedField, WasOpened));
        FundLevel = ServerUtils.GetInt(data, LevelField, FundLevel);
        foreach (var (row, vip) in Rewards(allConfigList).Where(reward => data.ContainsKey(reward.Row.RewardKey(reward.Vip))))
            SetClaimed(row, vip, true);
    }
}
