namespace Zuvivi.Shop;

/// <summary>What can be built.</summary>
public static partial class BuildMenu_ItemDefinition
{
    [Pending] public static void Init_LoadDefinitions() { }
}
