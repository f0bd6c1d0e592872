namespace Zuvivi.Collections;

/// <summary>An elf or an egg in the creature book.</summary>
public sealed class ElvesBookItem(MatchObjectDefinition definition, ElvesBookItem.Type type)
{
    public enum Type
    {
        Egg,
        Zuvivi,
    }

    public enum MergeInfo
    {
        None,
        Merge3,
        Merge5,
    }

    public MatchObjectDefinition Definition { get; } = definition;

    public Type type { get; } = type;

    /// <summary>0 for an entry that stands for no board item.</summary>
    public ulong guid { get; init; }

    public string name { get; set; } = definition.Name;

    public int zuviviEnergy { get; init; }

    /// <summary>Set when its card is filled.</summary>
    public MergeInfo merge { get; set; }

    public int MergeSize => merge == MergeInfo.Merge5 ? 5 : 3;

    public string breedId => Definition.m_locKey_Chain;

    public string template => Definition.TemplateName;

    public int level => Definition.ItemLevel;

    public int zuviviPower => Definition.ZuviviPower;

    public int order => Definition.ChainPosition;
}
