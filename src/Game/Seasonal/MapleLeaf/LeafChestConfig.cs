namespace Zuvivi.Seasonal;

/// <summary>The chests of the maple-leaf activity.</summary>
[Pending]
public static partial class LeafChestConfig
{
    public static string GetLeafChestItemName(LeafActivityType type) => "Mystery_Egg_X_Chest";
}
