namespace Zuvivi.Stores;

/// <summary>A run of cards, and the players that it is meant for.</summary>
public sealed class InfinityItemPool : IRemoteValue
{
    /// <summary>Null means every player.</summary>
    public ConfigTypeData? configType;
    public List<InfinityItem> itemList = [];

    /// <summary>Once chosen, it stays.</summary>
    public bool isLoopPool;

    public void Check(RemoteCheck check)
    {
        check.Require(itemList is { Count: > 0 }, "a pool has no cards");
        foreach (var card in itemList ?? [])
            check.Member(card, "a card");
        check.Expect(
            !isLoopPool || check.Faults.Count > 0 || itemList!.Exists(card => !card.IsFree),
            "a pool that repeats has only free cards"
        );
    }
}
