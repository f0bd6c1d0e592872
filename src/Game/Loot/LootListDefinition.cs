namespace Zuvivi.Loot;

/// <summary>A fixed list of loot.</summary>
[Pending]
public partial class LootListDefinition
{
    [Pending] public static void LoadPredefinedBundles() { }
}
