namespace Zuvivi.Stores;

/// <summary>A reward for so many points used on draws.</summary>
public sealed class DiamondDepleteCardData : IRemoteValue
{
    public int score;
    public List<GiftReward> reward = [];

    public void Check(RemoteCheck check) => MonthlyElf.CheckRewards(check, reward);
}
