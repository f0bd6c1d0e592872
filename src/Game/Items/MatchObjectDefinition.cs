namespace Zuvivi.Items;

/// <summary>What the tables say of a kind of item.</summary>
[Pending]
public sealed partial class MatchObjectDefinition
{
    public string TemplateName { get; set; } = "";
}
