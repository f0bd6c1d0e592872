using System.Collections;

namespace Zuvivi.Scenes;

/// <summary>The real HUD on its busiest day: every zone is filled, with made-up icons for the features.</summary>
internal static class BusyHudScene
{
    private static readonly string[] offers = ["Super_Egg", "Category_MysteryEggs_Root", "Magic_Coin_Overflow", "Fallen_Star_3"];
    private static readonly string[] events =
    [
        "Event_Witch_House",
        "Icon_MergeChallenge_Star",
        "icon_trophy",
        "icon_goal",
        "Time_Choice_Chest_2",
    ];
    private static readonly string[] seasonal = ["Mystery_Egg_3", "ScorePuzzle_Generator"];
    private static readonly string[] times = ["2d 4h", "5h 12m", "16h 2m", "1d 9h", "22h 5m"];

    [Scene("hud-busy", Backdrop.Camp)]
    public static void Busy() => SceneSteps.Play(Steps(1));

    [Scene("hud-overflow", Backdrop.Camp)]
    public static void Overflow() => SceneSteps.Play(Steps(3));

    private static IEnumerator Steps(int rounds)
    {
        yield return Wait.Seconds(1.2f);
        var hud = CommonUISystem.Instance!;
        var panel = hud.mainPanel!;
        // Its refresh would hide the buttons of features that aren't running.
        hud.Enabled = false;
        panel.StopAllRoutines();
        SceneObject?[] shown =
        [
            panel.btn_giftCenter,
            panel.btn_logInReward,
            panel.btn_dailyPass,
            panel.btn_cumulativePayment,
            panel.btn_DiamondDeplete,
            panel.btn_commonPack,
            panel.MapleLeafBtn.Object,
            panel.battlePassContainer,
            panel.victoryChestsInventory!.Object,
            panel.DiscoveryHudButton!.Object,
            panel.ScrollLockButton!.Object,
            panel.network_connecting,
            panel.btn_giftCenter.Find("PIP"),
            panel.ZuviviBook_Pip,
        ];
        foreach (var piece in shown)
        {
            piece!.SetActive(true);
            piece.Find("CountDown/Label")?.Get<Label>().SetText("4d 2h");
        }
        foreach (
            var offer in (SceneObject?[])
                [panel.btn_giftCenter, panel.btn_logInReward, panel.btn_cumulativePayment, panel.btn_DiamondDeplete]
        )
            offer!.OnClick(static () => { });
        AddIcons(panel.rightTopContainerGrid_InHome_01!.Object, "rose", offers, rounds);
        AddIcons(panel.leftBotContainerGrid_InHome_01!.Object, "leaf", events, Math.Min(rounds, 2));
        var season = panel.battlePassContainer!.Children[0];
        AddIcons(season, "violet", [.. seasonal.Skip(season.Children.Count(static icon => icon.Active))], 1);
        var tasks = UIPoolManager.Instance!.Spawn("Kit_HudButton", panel.leftBotContainerGrid_InHome_02!.Object)!;
        tasks.OnClick(static () => { });
        SetSprite(tasks, "Sprite", "icon_tasks");
        tasks.Find("Label")!.Get<Label>()!.Text = LocalizedText.Get("OtherSystem/Discovery/Kind/Task");
        panel.Label_ZuviviBook_PipCount!.Text = "3";
        panel.SetElfInfinityEnergy(true, 0.3f, "18m 20s");
        panel.RefreshFoldBtnArea();
        UIPanel_MainPanel.ShowSpendBanner(CurrencyID.Emblems);
        FillSeason(panel);
        FillTimedShop(panel.icon_TimedShop!.Object.Find("Goods")!);
    }

    private static void AddIcons(SceneObject grid, string theme, string[] pictures, int rounds)
    {
        for (int i = 0; i < pictures.Length * rounds; i++)
        {
            var icon = UIPoolManager.Instance!.Spawn("Kit_HudIcon", grid)!;
            icon.OnClick(static () => { });
            SetSprite(icon, "Plate", "kit_medal_" + theme);
            SetSprite(icon, "Sprite", pictures[i % pictures.Length]);
            icon.Find("CountDown/Label")!.Get<Label>()!.Text = times[i % times.Length];
        }
    }

    private static void FillSeason(UIPanel_MainPanel panel)
    {
        BattlePassSystem.Instance!.ShowOrHideSystem();
        panel.battlePassContainer!.SetActive(true);
        BattlePassActivity.Instance.SetLevel(12);
        var season = LevelSceneCommonUISystem.Instance!;
        season.ShowSeasonCreature(MatchObjectDefinition.GetDefinition("Zuvivi_Grass_2_Root")!);
        season.bannerTip.SetInfo_ByProgress("12/20");
        season.bannerTip.Object.SetActive(true);
    }

    private static void FillTimedShop(SceneObject goods)
    {
        goods.SetActive(true);
        (string Item, string Price)[] cards = [("Life_Orb_4_Root", "900"), ("Zuvivi_Grass_0", "450"), ("Fruit_Pear", "30")];
        for (int i = 0; i < cards.Length; i++)
        {
            var (item, price) = cards[i];
            var card = goods.Find($"Offer{i + 1}")!;
            DrawnObject.CreateIcon_ForUI(item, card.Find("Icon")!.Get<Component_DrawnObjectIcon>()!, anchorToBottomOfBounds: false);
            card.Find("Buy/Price")!.Get<Label>()!.Text = price;
            card.Find("Buy").OnClick(static () => { });
        }
    }

    private static void SetSprite(SceneObject parent, string child, string sprite) =>
        parent.Find(child)!.Get<SpriteWidget>()!.Sprite = Resources.Load<Sprite>(sprite);
}
