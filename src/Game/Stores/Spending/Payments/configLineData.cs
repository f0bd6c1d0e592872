namespace Zuvivi.Stores;

/// <summary>A reward line of the cumulative payment activity.</summary>
public sealed class configLineData : IRemoteValue
{
    public int score;
    public List<GiftReward> rewards = [];

    public void Check(RemoteCheck check) => MonthlyElf.CheckRewards(check, rewards);
}
