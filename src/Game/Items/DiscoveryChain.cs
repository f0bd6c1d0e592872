/*
 * Keeps the definitions of one merge chain in an array of fixed length, with the count in a field
 * of its own. The methods marked Pending change neither and return null, false, zero or empty
 * text, so callers must cope with those.
 */
namespace Zuvivi.Items;

/// <summary>The kinds of one merge chain by their position.</summary>
public partial class DiscoveryChain
{
    public const int k_MAX_CHAIN_PLANNED_FOR = 18;

    /// <summary>
    /// Slots start as null, and Length is 18 whatever ChainSize says.
    /// </summary>
    public readonly MatchObjectDefinition?[] Chain = new MatchObjectDefinition?[k_MAX_CHAIN_PLANNED_FOR];

    public int ChainSize;

    [Pending] public static DiscoveryChain? AddToChain(MatchObjectDefinition definition) => null;
    [Pending] public void Add(MatchObjectDefinition definition) { }
    [Pending] public MatchObjectDefinition? GetNextAfter(MatchObjectDefinition? definition) => null;
    [Pending] public static MatchObjectDefinition? GetChainSiblingAtIndex(MatchObjectDefinition definition, int chainOrder1Based) => null;
    [Pending] public static string GetElfNestNameByDef(MatchObjectDefinition definition) => "";
    [Pending] public static bool IsDiscoveredBreed(string chainLocKey) => false;
    [Pending] public int GetCurDiscoveryIndex() => 0;
}
