namespace Zuvivi.Stores;

/// <summary>The cards of the endless chain.</summary>
[RemoteValue(Key)]
public sealed class InfinityConfigData : IRemoteValue
{
    public const string Key = "InfinityConfig";

    /// <summary>Pool 0 opens the chain; one of the others follows and repeats.</summary>
    public OrderedDictionary<int, InfinityItemPool> packDict = [];

    public void Check(RemoteCheck check)
    {
        check.Require(packDict?.ContainsKey(0) == true, "pool 0 is missing");
        foreach (var (key, pool) in packDict ?? [])
            check.Member(pool, $"pool {key}");
    }
}
