namespace Zuvivi.Stores;

/// <summary>The score cards of the new player's and the dated periods, by id.</summary>
[RemoteValue(Key)]
public sealed class DiamondScoreRewards : Dictionary<string, DiamondScoreCards>, IRemoteValue
{
    public const string Key = "DiamondScoreReward_New";

    public void Check(RemoteCheck check)
    {
        foreach (var (id, cards) in this)
            check.Member(cards, id);
    }
}
