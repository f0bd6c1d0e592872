namespace Zuvivi.Items;

// The game itself doesn't call these.
public partial class MatchObjectDefinition
{
    public bool HasHP => StartingHP > 0;

    public string ChainTag => m_chain_tag;

    public bool HasEventChain => m_chain_tag.Length > 0;

    public bool IsEventChain =>
        m_chain_tag is "Event" or "OnlyEvent"
        || HasEventChain && KXEventManager.GetCurrentEventNameInLevel() is { Length: > 0 } name && m_chain_tag.Split(',').Contains(name);

    public string ChainLocID => m_locKey_Chain;

    /// <summary>All kinds of these categories; one that is in two of them comes twice.</summary>
    public static List<MatchObjectDefinition> GetDefinitionsForCategories(List<string> names)
    {
        var found = new List<MatchObjectDefinition>();
        foreach (string name in names)
            if (CategoryObjects.TryGetValue(name, out var members))
                found.AddRange(members);
        return found;
    }
}
