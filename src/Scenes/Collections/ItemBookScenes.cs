namespace Zuvivi.Scenes;

/// <summary>The item book of a camp some days old, its popups, and the book of an event.</summary>
internal static class ItemBookScenes
{
    [Scene("book", Backdrop.Garden)]
    public static void Nature() => OpenAt("Mushroom_1");

    [Scene("book-elves", Backdrop.Garden)]
    public static void Elves() => OpenAt("Zuvivi_Grass_0");

    [Scene("book-tasks", Backdrop.Garden)]
    public static void Tasks() => OpenAt(null);

    [Scene("book-sources", Backdrop.Garden)]
    public static void Sources()
    {
        DiscoveryManager.LoadExcel();
        UIPanel_DiscoveryPopup.Open(DiscoveryManager.GetDataByChainName("Dreamflower_1")!);
    }

    [Scene("book-task-help", Backdrop.Garden)]
    public static void TaskHelp() => UIManager.Instance?.OpenUIPanel(UIPanel_DiscoveryTaskTip.Panel, UILayer.Popup);

    [Scene("book-event", Backdrop.Garden)]
    public static void Event()
    {
        DiscoveryManager.EnterEvent(
            "Scene",
            """{"Goods":{"Magic_Coin_1_Root":3,"Magic_Coin_2_Root":3,"Magic_Coin_3_Root":2},"Resources":{"Bush_1":2}}"""
        );
        string[] onMap = ["Magic_Coin_1_Root", "Fruit_Pear", "Treasure_Chest", "Bush_1", "Mushroom_2", "Zuvivi_Grass_0"];
        DiscoveryManager.defList.Clear();
        DiscoveryManager.defList.AddRange(onMap.Select(id => MatchObjectDefinition.GetDefinition(id)!));
        UIManager.Instance?.OpenUIPanel(Menu_ItemsDiscovered_Event.Panel, UILayer.Popup);
    }

    private static void OpenAt(string? focus)
    {
        if (!MatchObjectDefinition.Definitions.Values.OfType<MonsterDefinition>().Any())
            MonsterDefinition.LoadMonsterDefs();
        foreach (var chain in BookChains.OfGarden())
        {
            int known = chain.order_Chain == 9 ? 0 : 4 - (chain.order_Chain - 1) % 3;
            foreach (var member in BookChains.Members(chain))
            {
                member.m_discoveryState =
                    member.ChainPosition <= known ? DiscoveryItemStateID.Discovered
                    : member.ChainPosition == known + 1 && chain.order_Chain is 2 or 7 ? DiscoveryItemStateID.JustDiscoveredAndUnlockable
                    : DiscoveryItemStateID.Undiscovered;
            }
        }
        LocalRecorder.Instance.SetDiscoverRewardTipState(true);
        RewardsDefination.LoadExcel();
        DiscoveryManager.LoadExcel();
        NDTaskMgr.LoadTask();
        NDTaskMgr.ParseSaveData("101,1;102,1;103,1;401,1;402,1;403,1;");
        DiscoveryManager.PreCalc();
        (UIManager.Instance?.OpenUIPanel(Menu_ItemsDiscovered.Panel, UILayer.Popup) as DiscoveryBook)?.InitWhenOpen(
            MatchObjectDefinition.GetDefinition(focus)
        );
    }
}
