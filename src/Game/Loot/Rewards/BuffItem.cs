namespace Zuvivi.Loot;

/// <summary>One buff and its strength.</summary>
[Pending]
public sealed partial class BuffItem
{
    public int value { get; set; }
}
