namespace Zuvivi.Shop;

// Members of the agreed interface that the game itself doesn't use.
public static partial class Component_ShopMenu
{
    public static ShopMenu_ItemDefinition? GetNextUnlockableItemFromCandidateList(IEnumerable<ShopMenu_ItemDefinition> candidates) =>
        candidates.Where(static row => !row.Unlocked).MinBy(static row => row.UnlockIn);
}
