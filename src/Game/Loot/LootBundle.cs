namespace Zuvivi.Loot;

/// <summary>Things that an item holds.</summary>
[Pending]
public partial class LootBundle;
