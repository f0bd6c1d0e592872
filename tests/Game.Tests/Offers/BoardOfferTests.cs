using Zuvivi.Tests.App;

namespace Zuvivi.Tests.Offers;

/// <summary>The starter vault, star chests, choice chests, the gift bubble and the nest market in the running game.</summary>
public class BoardOfferTests : SavedGameTest
{
    private const string Vault = "Gold_Vault_1";
    private const string Choice = "Time_Choice_Chest_1";
    private const string Bubble = "Element_GiftChestOrb";

    private RunningGame game = null!;

    private static int Gems => Currencies.GetCurrencyAmount(CurrencyID.Premium);

    internal static DrawnObject? Find(string item) => OnOpenLand(item).FirstOrDefault();

    [SetUp]
    public void Start()
    {
        game = new RunningGame(Folder).StartUp();
        game.Run("lessons end; wait 2; close; wait 1");
    }

    [TearDown]
    public void End() => game.Dispose();

    [TestCase(true)]
    [TestCase(false)]
    public void TheWelcomeChestsVaultGivesWhatItShowedOrItsRemains(bool buys)
    {
        OpenArea(FogGroupID.M);
        Tap("Starter_Gold_Chest");
        game.Until(() => Find(Vault) is not null);
        game = game.Restart(TimeSpan.FromMinutes(5), kill: true);
        int before = Gems;
        Assert.That(Find("Starter_Gold_Chest"), Is.Null);
        Tap(Vault);
        var panel = game.Panel<Modal_TimedBundle>().Object;
        if (buys)
        {
            game.Click(panel.Find("Container/Window/Buy"));
            game.Click(game.Panel<Component_ModalDialog2ButtonPlain>().Object.Find("Container/Window/Main"));
            game.Host.Frames(60);
        }

        game = game.Restart(TimeSpan.FromMinutes(6), kill: buys);
        Tap(Vault);
        game = game.Restart(kill: buys);
        Assert.That(
            (
                Find(Vault) is null,
                Gems - before,
                InOrbs("Zuvivi_Crimson_Nest"),
                InOrbs("Zuvivi_Pegasus_Nest"),
                InOrbs("GoldStorage_5"),
                InOrbs("Bones 1")
            ),
            Is.EqualTo(buys ? (true, 250, 2, 3, 1, 0) : (true, 0, 0, 0, 0, 4))
        );
    }

    [Test]
    public void AStarChestFallsOnceAtItsExactStarsAndIsBoughtForGems()
    {
        const string chest = "TimedBundleChest_1";
        ReportStars(10);
        Assert.That(Find(chest), Is.Null, "its switch is off");
        Context.GetInstance().PutData(TQConsts.SETTINGS__CONTEXT_KEY, "premium_timed_bundle_chests_state", 3, overwrite: true);
        ReportStars(9, 10, 11, 10, 24, 26);
        Assert.That((OnOpenLand(chest).Count(), Find("TimedBundleChest_2") is null), Is.EqualTo((1, true)));

        game.Run("give Premium 300");
        int before = Gems;
        Tap(chest);
        game.Click(game.Panel<Modal_TimedBundle>().Object.Find("Container/Window/BuyForGems"));
        game = game.Restart(TimeSpan.FromHours(1), kill: true);
        Tap(chest);
        Assert.That((before - Gems, InOrbs("Zuvivi_Grass_Nest")), Is.EqualTo((300, 4)));
    }

    [Test]
    public void AChoiceChestStaysADayFromTheOpeningOfItsArea()
    {
        Assert.That(QVServices.GetTimerService.GetTimerIDList() ?? [], Has.None.StartsWith("Time_Choice_Chest"));
        OpenArea(FogGroupID.V);
        game = game.Restart();
        var end = MassifAutoChooseManager.GetEndTime(Find(Choice)!);
        game = game.Restart(TimeSpan.FromHours(23));
        Assert.That(MassifAutoChooseManager.GetEndTime(Find(Choice)!), Is.EqualTo(end).Within(1).Seconds);

        Tap(Choice);
        var panel = game.Panel<UIPanel_MassifAutoChoose>().Object;
        var chests = MassifAutoChooseManager.Instance;
        Assert.That(panel.Find("Container/Window/Buy")!.ActiveInHierarchy, Is.False);
        Assert.That(
            chests.GetPool("group1")!.Rewards.ConvertAll(reward => chests.TryAddOrRemoveSelectItems(reward.name!, reward.num)),
            Is.EqualTo([true, true, true, false])
        );
        game.Run("clock +2h");
        game.Until(() => Find(Choice) is null && UIManager.GetCurrentActiveUI() is not UIPanel_MassifAutoChoose);

        game = game.Restart(kill: true);
        game.Until(() => Find(Choice) is null);
    }

    [Test]
    public void ALatePurchaseRemovesTheOpenChoiceChestAndNotOneInTheFog()
    {
        int before = Chests();
        game.Run($"place {Choice}; wait 2");
        var figure = game.Panel<UIPanel_MassifAutoChoose>()
            .Object.GetAllBelow<DrawnObject>()
            .First(static icon => icon.GetTemplateName == "Elf_Owl_3");
        MassifAutoChooseManager.OpenChoosePanel();
        game.Panel<UIPanel_MassifChoosePanel>().ClickCloseBtnEvent();
        game.Panel<UIPanel_MassifAutoChoose>();
        Assert.That(figure.Object.LocalScale.X, Is.Negative, "the owl stays mirrored");

        game = game.Restart();
        Billing.OnPaymentSuccess(new PremiumCurrencyPackDefinition("FreeChoiceChest_group1", "68", 1000, new List<BundleItem>(), ""));
        game.Run("wait 3");
        Assert.That((Find(Choice) is null, Chests()), Is.EqualTo((true, before)));

        static int Chests() => DrawnObject.GetAllDrawnObjects().Count(static item => item.GetTemplateName == Choice && !item.IsIcon);
    }

    [Test]
    public void AGiftBubbleOpensOnceAndLeavesAfterHalfAnHour()
    {
        game.Run("place " + Bubble);
        game.Panel<UIPanel_GiftChestOrb>();
        game = game.Restart(TimeSpan.FromMinutes(20));
        game.Host.Frames(60);
        string guid = Find(Bubble)!.GUID_String;
        Assert.That(UIManager.ContainesUI(UIPanelData_GiftChestOrb.Panel), Is.False);

        Tap(Bubble);
        game.Panel<UIPanel_GiftChestOrb>();
        game.Run("clock +11m");
        game.Until(() => Find(Bubble) is null && !UIManager.ContainesUI(UIPanelData_GiftChestOrb.Panel));
        Assert.That(GiftChestOrbManager.GetChestEndTime(guid), Is.Empty);
    }

    [Test]
    public void TheNestMarketKeepsItsLimitsAndSellsTheSelection()
    {
        string[] nests =
        [
            "Zuvivi_Grass_Nest",
            "Zuvivi_Crimson_Nest",
            "Zuvivi_Toadstool_Nest",
            "Zuvivi_Butterfly_Nest",
            "Zuvivi_Pegasus_Nest",
        ];
        foreach (string nest in nests)
            MarketUtils.AddMarket(MatchObjectDefinition.GetDefinition(nest)!, 2);
        for (int level = 1; level <= 5; level++)
            _ = new PremiumCurrencyPackDefinition($"market_{level}", $"{48 + level}", 0, new List<GiftReward>(), "", level - 0.01f);
        var market = AutoChooseShopSystem.Instance;
        Assert.That(
            Array.ConvertAll(nests, nest => market.TryChangeSellectItem_ElvesOfferPack(nest, 1)),
            Is.EqualTo([true, true, true, true, false])
        );
        Assert.That(
            (market.TryChangeSellectItem_AutoChooseShop(nests[0], 1), market.TryChangeSellectItem_AutoChooseShop(nests[0], 101)),
            Is.EqualTo((true, false))
        );

        int before = Gems;
        UIManager.Instance!.OpenUIPanel("UIPanel_AutoChooseShop", UILayer.Popup);
        var window = game.Panel<UIPanel_AutoChooseShop>().Object.Find("Container/Window")!;
        foreach (bool selects in (bool[])[true, false])
        {
            window.Find("Slots/Cell2")!.Get<UI_AutoChooseShopItem>()!.ClickChooseItemBtn();
            var catalogue = game.Panel<UIPanel_AutoChooseShop_ChooseItem>();
            int other = market.totalShowItemDataSortList.FindIndex(nest => nest.itemId == nests[1]);
            game.Click(catalogue.Object.GetAllBelow<UI_AutoChooseShop_ChooseItem>()[other].Object);
            catalogue.ClickCloseBtnEvent();
            game.Until(() => window.ActiveInHierarchy);
            game.Panel<UIPanel_AutoChooseShop>();
            Assert.That(window.Find("Slots/Cell2/Item")!.Active, Is.EqualTo(selects));
        }
        game.Click(window.Find("Slots/Cell1/Item/More"));
        Assert.That(window.Find("Buy/Label")!.Get<Label>()!.Text, Is.EqualTo("2 vouchers"));
        game.Click(window.Find("Buy"));
        game.Click(game.Panel<Component_ModalDialog2ButtonPlain>().Object.Find("Container/Window/Main"));
        game.Host.Frames(60);
        Assert.That((Gems - before, InOrbs(nests[0])), Is.EqualTo((60, 2)));

        var read = new SaveData_AutoChooseShop();
        read.Import(
            new SaveData_AutoChooseShop
            {
                saveID = "market_2",
                numOfGems = 60,
                selectedItemDict = new() { [nests[0]] = 2, [nests[1]] = 1 },
            }.Export()
        );
        Assert.That(
            (read.saveID, read.numOfGems, read.selectedItemDict![nests[0]], read.selectedItemDict.Count),
            Is.EqualTo(("market_2", 60, 2, 2))
        );
    }

    private static IEnumerable<DrawnObject> OnOpenLand(string item) =>
        DrawnObject.GetAllDrawnObjects().Where(each => each.GetTemplateName == item && each.m_metaCell is { DeadOrFog: false });

    private static int InOrbs(string item) =>
        DrawnObject.GetAllDrawnObjects().Sum(orb => orb.CustomLootBundle.TemplateLoot.Count(name => name == item));

    private void ReportStars(params int[] totals)
    {
        foreach (int stars in totals)
            QVServices.GetGameStatsService.Update("hometotalstar", stars);
        game.Host.Frames(120);
    }

    private void OpenArea(FogGroupID group)
    {
        var area = Board.Instance!.m_fogMap!.FogAreas[group]!;
        area.m_fogGoal!.ForceComplete();
        area.Tapped();
        game.Until(() => !area.Exists() || UIManager.HasUI);
    }

    private void Tap(string name)
    {
        game.Run("wait 2; close; wait 1");
        var item = Find(name)!;
        CameraManager.Instance!.TryFocusOn(item);
        game.Host.Frames(120);
        game.Host.Hand.Tap(item.Object.Position with { X = item.DrawnCenter.X, Y = item.DrawnCenter.Y });
        game.Host.Frames(40);
    }
}
