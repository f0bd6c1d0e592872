using System.Text.RegularExpressions;

namespace Zuvivi.Tools.Contents;

/// <summary>The form of the live events' rank rewards: for each event, the rewards by place ("1") or range of places ("4,10").</summary>
[RemoteValue(RemoteConfig.EventRankRewardConfig)]
internal sealed partial class EventRankRewardForm : Dictionary<string, Dictionary<string, string>>, IRemoteValue
{
    public void Check(RemoteCheck check)
    {
        foreach (var (places, rewards) in Values.SelectMany(ranges => ranges))
        {
            check.Require(Places().IsMatch(places), $"write the places \"{places}\" as \"1\" or \"4,10\"");
            check.Rewards(rewards);
        }
    }

    [GeneratedRegex(@"^\d+(,\d+)?$")]
    private static partial Regex Places();
}
