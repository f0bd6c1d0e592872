namespace Zuvivi.Shop;

/// <summary>Opens the tabbed shop, and remembers for this run which tabs were looked at.</summary>
public static class UberShopSystem
{
    private const int PrewarmedCards = 4;

    private static State My => Session.Of<State>();

    /// <summary>The tab shown last.</summary>
    public static int currentTabIndex
    {
        get => My.Tab;
        set => My.Tab = value;
    }

    public static bool IsAnyShopShowing => uberShop is { isShowUI: true };

    private static Component_UberShop? uberShop => My.Panel.OrNone();

    public static bool WasLookedAt(int tabIndex) => My.LookedAt.Contains(tabIndex);

    public static void MarkLookedAt(int tabIndex) => My.LookedAt.Add(tabIndex);

    /// <summary>Makes the panel and its first cards while the camp loads, so that the first opening doesn't drop a frame.</summary>
    public static void Prewarm()
    {
        if (uberShop is not null || UIPoolManager.Instance is not { } pool)
            return;
        pool.Prewarm("UIPanel_UberShop", 1);
        pool.Prewarm("UI_TimedShop_Mystery_Item", 1);
        pool.Prewarm("UI_ShopCard_TimedItem", Component_TimedShopMenu.MysterySlot);
        pool.Prewarm("UI_ShopCard_EggItem", PrewarmedCards);
        pool.Prewarm("UI_ShopCard_ChestItem", PrewarmedCards);
        pool.Prewarm("UI_ShopCard_BuildItem", PrewarmedCards);
    }

    public static void OpenUberShop(ShowUIType showType)
    {
        // A closed panel is in the stack's cache, and must be taken from there.
        if (UIManager.TryGetUI("UIPanel_UberShop", out var open))
            UIManager.Instance!.ProcessOpenUI(open, showType, hideOpenUI: true);
        else
            My.Panel = UIManager.Instance?.OpenUIPanel("UIPanel_UberShop", UILayer.Normal, showType) as Component_UberShop;
    }

    public static void OpenUberShop(int tabIndex)
    {
        OpenUberShop(ShowUIType.AddFirst);
        uberShop?.SwitchTabTo(tabIndex);
    }

    public static void RefreshUberShop()
    {
        if (IsAnyShopShowing)
            uberShop!.RefreshAllPips();
    }

    /// <summary>Counts anew what each menu has that the player can buy now.</summary>
    public static void RefreshCounts()
    {
        Component_ShopMenu.RefreshShopCountButtonAndPips();
        Component_BuildMenu.RefreshBuildCountButtonAndPips();
        Component_TimedShopMenu.RefreshCountButtonAndPips();
    }

    /// <summary>The scene is left: the next one may offer other rows.</summary>
    public static void CleanUberShop()
    {
        Component_TimedShopMenu.CleanTimedShopMenu();
        Component_ShopMenu.HideChestMenuShop();
        Component_ShopMenu.HideEggMenuShop();
        Component_BuildMenu.HideBuildMenu();
    }

    private sealed class State
    {
        public readonly HashSet<int> LookedAt = [];
        public Component_UberShop? Panel;
        public int Tab;
    }
}
