namespace Zuvivi.Tools.Contents;

/// <summary>The form of the two offers at the end of the monthly pass.</summary>
[RemoteValue(RemoteConfig.BattlePass_Offer)]
internal sealed record LastCardsForm(LastCardsForm.Offer? free, LastCardsForm.Offer? goldpass) : IRemoteValue
{
    public void Check(RemoteCheck check)
    {
        check.Member(free, nameof(free));
        check.Member(goldpass, nameof(goldpass));
    }

    /// <param name="items">The reward of each month, by the month's number.</param>
    internal sealed record Offer(string? type, int gems, string? payID, Dictionary<int, string>? items) : IRemoteValue
    {
        public void Check(RemoteCheck check)
        {
            if (type == "bill")
                check.Price(payID);
            else
                check.Require(type == "gems" && gems > 0, "an offer has the type \"gems\" and a price in gems, or \"bill\" and a payID");
            foreach (int month in Enumerable.Range(1, BattlePassData.Months))
            {
                if (items?.GetValueOrDefault(month) is { } reward)
                    check.Rewards(reward, most: 1);
                else
                    check.Expect(false, $"month {month} has no reward, which hides both offers");
            }
        }
    }
}
