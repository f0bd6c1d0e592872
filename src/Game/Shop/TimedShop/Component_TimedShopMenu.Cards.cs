namespace Zuvivi.Shop;

// The cards of the timed tab.
public static partial class Component_TimedShopMenu
{
    [Names(ContentKind.Template)]
    private const string MysteryTemplate = "UI_TimedShop_Mystery_Item";

    public static Component_TimedShopMenu_Mystery_Item? MysteryItemUnlockPanel => My.MysteryPanel.OrNone();

    public static void SetShelf(ShopShelf shelf) => My.Shelf = shelf;

    public static void MenuButtonPressed() => RefreshAllMenuItems();

    public static void RefreshAllMenuItems()
    {
        var shelf = My.Shelf!;
        bool isMysteryOpen = IsMysteryItemUnlocked();
        int slots =
            !Game.InAHomeArea ? 0
            : isMysteryOpen ? tiers.Count
            : MysterySlot;
        var rows = My.Goods.Take(slots).OfType<TimedShopMenu_ItemDefinition>().Where(static row => row.ObjectDef is not null).ToList();
        if (isMysteryOpen || rows.Count == 0)
        {
            RemoveMysteryPanel();
        }
        else
        {
            My.MysteryPanel = MysteryItemUnlockPanel
                ?? UIPoolManager.Instance!.Spawn(MysteryTemplate, shelf.Grid.Object)!.Get<Component_TimedShopMenu_Mystery_Item>()!;
            My.MysteryPanel.RefreshTicks();
        }
        // The cards take the first places, which leaves the mystery panel last.
        shelf.Fill(rows, static (Component_TimedShopMenu_Scroll_Item card, TimedShopMenu_ItemDefinition row) =>
            card.SetInfo(row, isMysteryLocked: false)
        );
    }

    /// <summary>After a purchase. The last of the four sold out turns the mystery panel into a card.</summary>
    public static void UpdateAllMenuItems()
    {
        My.Shelf!.UpdateCards();
        MysteryItemUnlockPanel?.RefreshTicks();
        if (IsMysteryItemUnlocked() && MysteryItemUnlockPanel is not null)
            RefreshAllMenuItems();
    }

    public static void CleanTimedShopMenu()
    {
        My.Shelf.OrNone()?.Clear();
        RemoveMysteryPanel();
    }

    private static void RemoveMysteryPanel()
    {
        UIPoolManager.Instance?.UnSpawn(MysteryTemplate, MysteryItemUnlockPanel?.Object);
        My.MysteryPanel = null;
    }
}
