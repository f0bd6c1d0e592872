namespace Zuvivi.Shop;

/// <summary>The shop of building sites: its rows, cards and badge count.</summary>
public static partial class Component_BuildMenu
{
    private static State My => Session.Of<State>();

    public static List<BuildMenu_ItemDefinition> MenuItemDefinitions => My.Rows;

    public static bool IsBuildShopActive => My.IsActive;

    public static int BuildShopReadyToUnlockCount => My.Ready;

    public static void SetShelf(ShopShelf shelf) => My.Shelf = shelf;

    public static void BuildMenuButtonPressed() => TriggerBuildMenu();

    public static void TriggerBuildMenu()
    {
        if (My.Shelf!.Cards.Count > 0)
        {
            My.Shelf.UpdateCards();
        }
        else
        {
            var rows = My.Rows.Where(static row =>
                row.ObjectDef is not null && (Game.InAHomeArea ? row.ShowInHomeMenu : row.ShowInLevelMenu)
            );
            My.Shelf.Fill(
                [.. rows.OrderBy(static row => row.SortKey)],
                static (Component_BuildMenu_Scroll_Item card, BuildMenu_ItemDefinition row) => card.SetInfo(row)
            );
        }
        if (Game.InAHomeArea)
            CommonUISystem.Instance?.mainPanel.OrNone()?.Obj_BuildButtonSpendBannerTransitioner!.HideImmediate();
    }

    public static void HideBuildMenu() => My.Shelf.OrNone()?.Clear();

    public static void RefreshBuildCountButtonAndPips()
    {
        if (!Game.InLevelOrHome)
            return;
        // Counted as the tab is filled, so that it never opens empty.
        var open = My.Rows.FindAll(static row => !row.Locked && (Game.InAHomeArea ? row.ShowInHomeMenu : row.ShowInLevelMenu));
        My.IsActive = open.Count > 0 && Milestone.FirstNight.IsReached();
        My.Ready = open.Count(static row => row.ReadyToUnlock);
        CommonUISystem.RefreshUberShop();
    }

    private sealed class State
    {
        public readonly List<BuildMenu_ItemDefinition> Rows = [];
        public ShopShelf? Shelf;
        public bool IsActive;
        public int Ready;
    }
}
