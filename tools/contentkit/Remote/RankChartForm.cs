using System.Text.RegularExpressions;

namespace Zuvivi.Tools.Contents;

/// <summary>The form of a chart. Its lines read "stage;points;rewards" and "first place;last place;rewards".</summary>
[RemoteValue("event_rank_elfpower"), RemoteValue("event_rank_mergenumber"), RemoteValue("event_rank_mergechallenge")]
internal sealed partial record RankChartForm(bool isopen, List<string>? stage_reward, List<string>? rank_reward) : IRemoteValue
{
    public void Check(RemoteCheck check)
    {
        check.Require(!isopen || rank_reward is { Count: > 0 }, "an open chart needs rank_reward");
        foreach (string line in (stage_reward ?? []).Concat(rank_reward ?? []))
        {
            var match = RewardLine().Match(line);
            check.Require(match.Success, $"write \"{line}\" as \"1;3;Item,2\"");
            if (match.Success)
                check.Rewards(match.Groups[1].Value);
        }
    }

    [GeneratedRegex(@"^\d+;\d+;(.+)$")]
    private static partial Regex RewardLine();
}
