/*
 * Keeps the merge chains and answers which kind comes next, which stands at a position and how far
 * the player has got. While the item sheets load, `AddToChain` finds or makes the chain for a
 * definition's English chain name, and `Add` puts the definition in its slot. Positions in the
 * data and in the public methods count from 1, slots in `Chain` from 0. The queries rely on
 * `ChainSize`, so they expect the chains to be filled without gaps.
 */
namespace Zuvivi.Items;

/// <summary>The kinds that merge into each other, by their position.</summary>
public sealed class DiscoveryChain
{
    /// <summary>
    /// Also the length of each chain's array, so a position above 18 is refused by `Add`.
    /// </summary>
    public const int k_MAX_CHAIN_PLANNED_FOR = 18;

    /// <summary>All chains by their English names: two terms with the same English text are one chain.</summary>
    public static UberDictionary<string, DiscoveryChain> DiscoveryChains => Session.Of<State>().Chains;

    public MatchObjectDefinition?[] Chain { get; } = new MatchObjectDefinition?[k_MAX_CHAIN_PLANNED_FOR];

    /// <summary>Places taken, which should be the first ones without a gap.</summary>
    public int ChainSize { get; private set; }

    /// <summary>
    /// Needs `HasChain`, `EnglishChainName` and `ChainPosition` set beforehand. Returns null for a
    /// definition without a chain or after an exception.
    /// </summary>
    public static DiscoveryChain? AddToChain(MatchObjectDefinition definition)
    {
        if (!definition.HasChain)
            return null;
        // An exception is logged and becomes null, so one bad row doesn't stop the load.
        try
        {
            // The first member to arrive creates the chain, whatever its position; later ones with
            // the same English name join it.
            if (DiscoveryChains[definition.EnglishChainName] is not { } chain)
                DiscoveryChains.Add(definition.EnglishChainName, chain = new DiscoveryChain());
            chain.Add(definition);
            return chain;
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, "[AddToChain] Exception Message");
            return null;
        }
    }

    public void Add(MatchObjectDefinition definition)
    {
        const string fix = ". Fix this error in Object Definition data!";
        // Position 1 goes to slot 0 and position 18 to slot 17. Positions 0 and 19 give -1 and 18,
        // which the range check refuses.
        int slot = definition.ChainPosition - 1;
        if (slot is < 0 or >= k_MAX_CHAIN_PLANNED_FOR)
        {
            GuiManager.ErrorMessage("An object index error in a discovery chain as another object: " + definition.Name + fix);
            Session.Log.Warning($"该物体的配表的匹配链位置设置错误（小于1或大于匹配量长度）:{definition.Name}.请修改配表!当前位置:{slot}");
        }
        else if (Chain[slot] is { } there)
        {
            GuiManager.ErrorMessage(
                "An object wants to have the same position in a discovery chain as another object: " + definition.Name + fix
            );
            Session.Log.Warning($"{definition.Name}({definition.Code})匹配链位置和匹配链中的{there.Name}({there.Code})相同. 请修改配表!");
        }
        else
        {
            Chain[slot] = definition;
            // Counts accepted members only; a refused position or a taken slot leaves the size and
            // the earlier member alone.
            ChainSize++;
        }
    }

    /// <summary>
    /// The 1-based position of a definition is also the 0-based slot of its successor. In a chain
    /// of five, position 3 reads slot 3, the fourth member; position 5 isn't below the size and
    /// gives null.
    /// </summary>
    public MatchObjectDefinition? GetNextAfter(MatchObjectDefinition? definition) =>
        definition is { ChainPosition: > 0 } && definition.ChainPosition < ChainSize ? Chain[definition.ChainPosition] : null;

    public static MatchObjectDefinition? GetChainSiblingAtIndex(MatchObjectDefinition? definition, int chainOrder1Based)
    {
        if (definition is null || DiscoveryChains[definition.EnglishChainName] is not { } chain)
            return null;
        // Checks against the members present, not the array's length, so position 6 in a chain of
        // five is reported and gives null.
        if (chainOrder1Based >= 1 && chainOrder1Based <= chain.ChainSize)
            return chain.Chain[chainOrder1Based - 1];
        GuiManager.ErrorMessage(
            chainOrder1Based < 1
                ? "DiscoveryChain::GetChainSiblingAtIndex() was given a chainOrder1Based that was 0, which is not allowed. These are 1-based. In chain: "
                    + definition.EnglishChainName
                : "DiscoveryChain::GetChainSiblingAtIndex() was given a chainOrder1Based that was greater than the size of the chain: "
                    + $"{chainOrder1Based} in chain: {definition.EnglishChainName}"
        );
        return null;
    }

    /// <summary>The nest that creatures of a chain hatch from.</summary>
    public static string? GetElfNestNameByDef(MatchObjectDefinition? definition)
    {
        if (definition?.ChainObj is not { } chain)
            return null;
        // The name comes from the chain's first member: `X_0` becomes `X_Nest`. No chain gives
        // null, while a chain with an empty first slot is logged and gives an empty string.
        if (chain.Chain[0] is { } first)
            return first.TemplateName.Replace("_0", "_Nest", StringComparison.Ordinal);
        Session.Log.Error("GetNestNameERROR:" + definition.EnglishName);
        return "";
    }

    /// <summary>Whether the player has had a creature of the chain; an egg counts only while it is new.</summary>
    public static bool IsDiscoveredBreed(string chainLocKey)
    {
        if (DiscoveryChains[LanguageManager.GetEnglish(chainLocKey)] is not { } chain)
            return false;
        // Stops at the first empty slot, so members behind a gap aren't looked at.
        for (int i = 0; i < chain.ChainSize && chain.Chain[i] is { } member; i++)
            if (
                member.m_discoveryState == DiscoveryItemStateID.JustDiscoveredAndUnlockable
                || member.m_discoveryState == DiscoveryItemStateID.Discovered && !member.IsEgg
            )
                return true;
        return false;
    }

    /// <summary>The highest position that the player knows; 0 when it is none above the first.</summary>
    public int GetCurDiscoveryIndex()
    {
        // Searches from the top and leaves slot 0 out. If slots 0 to 2 of five are known, it stops
        // at 2 and returns 3; if only slot 0 is known, it returns 0.
        for (int i = ChainSize - 1; i > 0; i--)
            if (Chain[i]?.m_discoveryState is DiscoveryItemStateID.JustDiscoveredAndUnlockable or DiscoveryItemStateID.Discovered)
                return i + 1;
        return 0;
    }

    private sealed class State
    {
        public readonly UberDictionary<string, DiscoveryChain> Chains = new("Discovery Chains");
    }
}
