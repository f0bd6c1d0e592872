namespace Zuvivi.Stores;

/// <summary>The reward lines and the daily box of a period of the cumulative payment activity.</summary>
[RemoteValue(RemoteConfig.CumulativePayment)]
[RemoteValue(RemoteConfig.CumulativePayment_Custom)]
public sealed class configData : IRemoteValue
{
    public const int MostLines = 8;

    public string? startTimeString;
    public string? openAndroidVersion;
    public int days;
    public List<configLineData> datalist = [];
    public List<GiftReward> boxReward = [];

    // Parsed but not used.
    public string? openIOSVersion;
    public float offsetX;
    public float offsetY;
    public float offsetScaleX;
    public float offsetScaleY;

    public void Check(RemoteCheck check)
    {
        check.Expect(!string.IsNullOrEmpty(openAndroidVersion), "without openAndroidVersion the activity never opens");
        check.Require(datalist is { Count: <= MostLines }, $"datalist holds at most {MostLines} lines");
        foreach (var line in datalist ?? [])
            check.Member(line, "a line");
        MonthlyElf.CheckRewards(check, boxReward);
    }
}
