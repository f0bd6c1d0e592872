namespace Zuvivi.Stores;

/// <summary>The dates and prices of a period of the gem spending activity.</summary>
public sealed class DiamondDepleteCfgData : IRemoteValue
{
    public string? startTime;
    public string? endTime;
    public int onceDrawScore;
    public int tenTimesDrawScore;

    /// <summary>So many gems give <see cref="getScoreNum"/> points.</summary>
    public int useDiamondNum;
    public int getScoreNum;

    /// <summary>Ids in <see cref="DiamondDrawPools"/> and <see cref="DiamondScoreRewards"/>.</summary>
    public string? poolDataConfig;
    public string? scoreRewardConfig;

    internal DiamondDepletePoolData poolData { get; set; } = new();

    internal List<DiamondDepleteCardData> scoreRewardList { get; set; } = [];

    public void Check(RemoteCheck check) => check.Require(useDiamondNum > 0, "useDiamondNum must be above 0");
}
