namespace Zuvivi.Stores;

/// <summary>An item of each breed in the monthly rotation, under the keys 1 to n.</summary>
[RemoteValue(RemoteConfig.CustomElfCycleConfig)]
public sealed class CustomElfCycleConfig : Dictionary<int, string>, IRemoteValue
{
    private const int ShortestChain = 5;

    /// <returns>Null, with an error report, if the breed's chain is too short.</returns>
    public MonthlyElf? Of(DateTime month)
    {
        string id = this[((month.Year - 1970) * 12 + month.Month - 1) % Count + 1];
        var elf = MatchObjectDefinition.GetDefinition(id);
        if (elf?.ChainObj is { ChainSize: >= ShortestChain })
            return new MonthlyElf(At(1), DiscoveryChain.GetElfNestNameByDef(elf)!, At(3), At(4), At(5));
        MyDebug.LogErrorSp($"The elf of the month, {id}, has no chain of {ShortestChain}.");
        return null;

        string At(int position) => DiscoveryChain.GetChainSiblingAtIndex(elf, position)!.TemplateName;
    }

    public void Check(RemoteCheck check)
    {
        check.Require(Count > 0 && Enumerable.Range(1, Count).All(ContainsKey), "the keys must be 1 to n");
        foreach (string id in Values)
            check.Item(id);
    }
}
