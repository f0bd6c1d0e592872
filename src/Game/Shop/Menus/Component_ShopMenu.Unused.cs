namespace Zuvivi.Shop;

// The game itself doesn't call these.
public static partial class Component_ShopMenu
{
    public static ShopMenu_ItemDefinition? GetNextUnlockableItemFromCandidateList(IEnumerable<ShopMenu_ItemDefinition> candidates) =>
        candidates.Where(static row => !row.Unlocked).MinBy(static row => row.UnlockIn);
}
