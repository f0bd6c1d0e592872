using System.Globalization;

namespace Zuvivi.Events;

/// <summary>The places of an event's leaderboard that get the same rewards.</summary>
public sealed record RankRange(int First, int Last, List<GiftReward> Rewards)
{
    /// <param name="key">One rank, or two in either order with a comma. Parts that are no numbers are dropped.</param>
    public static RankRange? Parse(string key, string rewards)
    {
        var ranks = new List<int>();
        foreach (string part in key.Split(','))
            if (int.TryParse(part, CultureInfo.InvariantCulture, out int rank))
                ranks.Add(rank);
        return ranks.Count is 1 or 2 ? new(ranks.Min(), ranks.Max(), GameUtil.GetGiftRewards(rewards)) : null;
    }

    public bool Contains(int rank) => First <= rank && rank <= Last;
}
