namespace Zuvivi.Stores;

/// <summary>The score cards of one period.</summary>
[RemoteValue(MonthlyKey)]
public sealed class DiamondScoreCards : List<DiamondDepleteCardData>, IRemoteValue
{
    public const string MonthlyKey = "DiamondScoreReward_Custom";
    public const int Most = 8;

    public void Check(RemoteCheck check)
    {
        check.Require(Count <= Most, $"there are at most {Most} score cards");
        ForEach(card => check.Member(card, "a score card"));
    }
}
