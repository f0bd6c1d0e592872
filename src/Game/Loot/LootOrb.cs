namespace Zuvivi.Loot;

/// <summary>A bubble that holds loot.</summary>
[Pending]
public partial class LootOrb : Component;
