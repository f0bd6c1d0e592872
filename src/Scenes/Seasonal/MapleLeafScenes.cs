namespace Zuvivi.Scenes;

/// <summary>The season land: its panels in the four seasons, its tree and its buildings.</summary>
internal static class MapleLeafScenes
{
    [Scene("season-winter")]
    public static void Winter() => Open(1, UIPanel_MapleLeaf_EventInfo.Template);

    [Scene("season-spring")]
    public static void Spring() => Open(4, UIPanel_MapleLeaf_EventInfo.Template);

    [Scene("season-rules")]
    public static void Rules() =>
        InMonth(7, static () => UIManager.Instance!.OpenUIPanel(ModalDialogDefinition.Create(UIPanel_MapleLeaf_EventRules.Template)));

    [Scene("season-land")]
    public static void Land() => Open(10, UIPanel_MapleLeaf_LandInfo.Template);

    [Scene("season-land-rules")]
    public static void LandRules() => Open(4, UIPanel_MapleLeaf_LandRules.Template);

    [Scene("season-end", Backdrop.Garden)]
    public static void End()
    {
        LeafChestConfig.LoadLeafChestConfig();
        LeafActivityManager.UpdateLastActivityType(LeafActivityType.Autumn);
        UIManager.Instance!.OpenUIPanel(UIPanel_MapleLeaf_EventEnd.Template);
    }

    [Scene("season-speed-up")]
    public static void SpeedUp() => InMonth(7, static () => Build("Maple_Summer_5", waits: false).buildingTip!.OnShowSpeedUpPopup());

    [Scene("season-buildings")]
    public static void Buildings() => InMonth(4, static () =>
        {
            Build("Maple_Spring_3", waits: false, 16, 21);
            Build("Maple_Spring_6", waits: true, 17, 20);
            Build("Maple_Spring_4", waits: true, 19, 20);
            Component_LeafSellTip.CreateLeafBuildSellTip(Place("Maple_Winter_5", 22, 20))!.Show();
            CameraManager.Instance!.MoveTo(new Vector3(Board.MapGridToWorld(21, 19.5f), 0), 0.1f);
        });

    [Scene("season-fog")]
    public static void Fog() => InMonth(10, static () =>
        {
            Game.CurrentLevel!.UpdateLeafPoints(150);
            CameraManager.Instance!.CameraView(7, 0.1f);
            CameraManager.Instance.MoveTo(new Vector3(Board.MapGridToWorld(24, 47), 0), 0.1f);
        });

    [Scene("season-fog-last")]
    public static void LastFog() => InMonth(1, static () =>
        {
            var home = Game.CurrentLevel!;
            home.UpdateLeafPoints(60_800 - home.LeafPoints);
            CameraManager.Instance!.MoveTo(new Vector3(Board.MapGridToWorld(4, 48), 0), 0.1f);
        });

    [Scene("season-reward-items", Backdrop.Garden)]
    public static void RewardItems()
    {
        Spawn<UI_Activity_MoonEventLevel_Item>(0, 300)
            .SetItemInfo("Premium_Currency_Root", 25, "", "", canShowTarget: false, BundleItem.RewardTargetType.Garden);
        var flower = MatchObjectDefinition.GetDefinition("Dreamflower_5")!;
        Spawn<UI_Activity_MoonEventLevel_Item>(0, 130)
            .SetItemInfo(
                flower.TemplateName,
                2,
                flower.GetVisibleLevelText(),
                flower.Name,
                canShowTarget: true,
                BundleItem.RewardTargetType.Event
            );
        for (int i = 0; i < 4; i++)
            Spawn<UI_Activity_MoonRewardItem>(i * 190 - 285, -80)
                .SetItemInfo(
                    $"Maple_Autumn_Chest_{i + 1}",
                    isCollected: i == 0,
                    isCurrentShow: i == 1,
                    null,
                    isLock: i == 3,
                    isExtra: i > 1,
                    null
                );

        static T Spawn<T>(float x, float y)
            where T : Component
        {
            var item = UIPoolManager.Instance!.Spawn(typeof(T).Name, UIManager.GetUIParent(UILayer.Normal))!;
            item.LocalPosition = new Vector3(x, y, 0);
            return item.Get<T>()!;
        }
    }

    /// <summary>Opens the activity on a morning of a month, while the tree has a gift.</summary>
    private static void InMonth(int month, Action show)
    {
        NorvikSdk.Own!.ClockShift = new DateTime(2027, month, 10, 9, 0, 0, DateTimeKind.Unspecified) - Session.Clock.LocalNow;
        LevelDataManager.LevelData["Level_1_1"]!.TimesWon = 1;
        if (DrawnObject.TotalZuviviPower < LeafActivityManager.zuviviPowerLimit)
        {
            // A new elf's power counts a moment later.
            MatchObjectDefinition.GetDefinition("Zuvivi_Grass_4_Root")!.m_discoveryState = DiscoveryItemStateID.Discovered;
            Place("Zuvivi_Grass_4_Root", 17, 21);
            DelayInvoke.DelayDo(Show, 0.1f);
            return;
        }
        Show();

        // Buildings wait by the services' time, which they tell in a later frame.
        void Show() => NetworkHelper.TryExecuteWithServerTime(_ => ShowSeason());

        void ShowSeason()
        {
            var season = LeafActivityManager.Instance.UpdateActivityType();
            for (int tier = 1; tier <= 4; tier++)
                MatchObjectDefinition.GetDefinition($"Maple_{season}_{tier}")?.m_discoveryState = DiscoveryItemStateID.Discovered;
            show();
        }
    }

    private static void Open(int month, string panel) => InMonth(month, () => UIManager.Instance!.OpenUIPanel(panel));

    private static DrawnObject Place(string item, int x, int y) =>
        DrawnObject.CreateAtPointAndSwoopToFreeCell(item, new Vector3(Board.MapGridToWorld(x + 0.5f, y + 0.5f), 0))!;

    private static Component_LeafConstructible Build(string name, bool waits, int x = 17, int y = 20)
    {
        if (DrawnObject.GetDefObject(name) is [{ leafConstructible: { } begun }, ..])
            return begun;
        var item = Place(name, x, y);
        var building = item.leafConstructible = item.Object.Add<Component_LeafConstructible>();
        item.LeafBuildChangeStateToNeedActivate();
        if (waits)
            DelayInvoke.DelayDo(building.WaitingForActivate, 1);
        else
            building.InitBuildingState();
        return building;
    }
}
