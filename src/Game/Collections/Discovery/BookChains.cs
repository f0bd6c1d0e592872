namespace Zuvivi.Collections;

/// <summary>Merge chain queries for the collection books.</summary>
public static class BookChains
{
    /// <summary>The representatives of all chains of the home book, in table order.</summary>
    public static IEnumerable<MatchObjectDefinition> OfGarden() =>
        DiscoveryChain
            .DiscoveryChains.Values.Select(Representative)
            .OfType<MatchObjectDefinition>()
            .Where(static chain => chain.IsGardenChain && HasTab(chain));

    /// <summary>The member that stands for a chain: the second, since the first is often only a seed or an egg.</summary>
    public static MatchObjectDefinition? Representative(DiscoveryChain? chain) => chain?.Chain[1] ?? chain?.Chain[0];

    /// <summary>All members of an item's chain, lowest first.</summary>
    public static IEnumerable<MatchObjectDefinition> Members(MatchObjectDefinition item) =>
        item.ChainObj?.Chain.OfType<MatchObjectDefinition>() ?? [];

    public static ChainType SearchChianType(MatchObjectDefinition item) =>
        item.type_Chain switch
        {
            "task" => ChainType.task,
            "Resources" => ChainType.Resources,
            "Building" => ChainType.Building,
            "Elf" => ChainType.Elf,
            "Goods" => ChainType.Goods,
            _ => ChainType.None,
        };

    public static bool HasTab(MatchObjectDefinition item) => SearchChianType(item) is not (ChainType.None or ChainType.task);

    public static bool HasEventTab(MatchObjectDefinition item) =>
        SearchChianType(item) is ChainType.Resources or ChainType.Elf or ChainType.Goods;
}
