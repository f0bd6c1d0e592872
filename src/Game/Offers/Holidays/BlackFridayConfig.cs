namespace Zuvivi.Offers;

/// <summary>The days on which packs are cheaper, by how much, and which.</summary>
[RemoteValue(RemoteConfig.HalfPricePackConfig)]
public sealed class BlackFridayConfig : AnnouncedPeriod
{
    public const int EveryFifteenDays = 1;
    public const int OnceADay = 2;
    public const int Always = 3;

    /// <summary>The share of the price that is left.</summary>
    public float takeoff = 1;

    /// <summary>How often a pack is discounted, by its class tag.</summary>
    public Dictionary<string, int>? limitTypeDict = [];

    /// <summary>"BF" shows the badges.</summary>
    public string? ShowIconType;
    public bool showOriginPrice = true;

    public override void Check(RemoteCheck check)
    {
        base.Check(check);
        check.Require(takeoff is > 0 and <= 1, "takeoff lies above 0 and is at most 1");
        check.Expect(
            limitTypeDict is { Count: > 0 } && limitTypeDict.Values.All(type => type is >= EveryFifteenDays and <= Always),
            "limitTypeDict gives class tags the types 1 to 3"
        );
    }
}
