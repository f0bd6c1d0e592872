namespace Zuvivi.Stores;

/// <summary>One of the three packs.</summary>
public sealed class ThreeChooseOneItemConfig : IRemoteValue
{
    /// <summary>Gems, then two or four items.</summary>
    public string? rewards;

    /// <summary>The billing id whose price is shown struck.</summary>
    public string? originPrice;

    /// <summary>Parsed but not used.</summary>
    public string? price;
    public string? percent;
    public int billingID;

    public void Check(RemoteCheck check)
    {
        check.Rewards(rewards);
        check.Expect(
            GameUtil.GetGiftRewards(rewards) is [{ name: "gems" }, ..] and { Count: 3 or 5 },
            "a card holds gems, then two or four items"
        );
        check.Price(originPrice);
        check.Price(billingID);
    }
}
