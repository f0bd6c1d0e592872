using Zuvivi.Tests.App;
using static Zuvivi.Tests.Hud.LevelFlow;

namespace Zuvivi.Tests.Hud;

public sealed class TakeHomeTests : SavedGameTest
{
    private const string ForSale = "Zuvivi_Toadstool_Nest";

    public enum Moment
    {
        Win,
        WinScreen,
        Menu,
        Tick,
    }

    [Test]
    public void TickedItemsComeHomeOnceAndArePaidOnce()
    {
        using var game = WinWithMenu(out var menu);
        Assert.That(VictoryChestManager.NumberOfOccupiedSlots(), Is.EqualTo(1));
        Assert.That(Main.Obj_Bar_Premium!.Object.ActiveInHierarchy, "the player sees the gems that ticks cost");
        int gems = Currencies.Premium;
        var nest = OfferNest(game, menu);
        for (int i = 0; i < 3; i++)
            game.Click(nest.Object);
        int price = nest.Entry.Cost;
        Assert.That((nest.m_selected, price > 0, Currencies.Premium), Is.EqualTo((true, true, gems - price)));

        // Escape ends the choice like the button, and a second answer changes nothing.
        game.Host.Hand.Type(Key.Escape);
        game.Host.Frames(2);
        menu.ClickCloseBtnEvent();
        game.UntilHome();
        Assert.That(
            QVSaveLoad.LoadBringHomeData()!.m_drawnObjectsData!.Count(static item => item.m_templateName == ForSale),
            Is.EqualTo(1)
        );
        game.ClickIn<UIPanel_ChooseLevel>("CloseBtn");
        game.Run("wait 4");

        using var again = game.Restart();
        Assert.That(
            (Currencies.Premium, VictoryChestManager.NumberOfOccupiedSlots(), Row("Level_2_3").TimesWon),
            Is.EqualTo((gems - price, 1, 1))
        );
        Assert.That(QVSaveLoad.LoadBringHomeData(), Is.Null);
        Assert.That(
            DrawnObject.GetAllDrawnObjects().Count(static item => item.Definition?.TemplateName == "Element_LootBall_7"),
            Is.EqualTo(1)
        );
    }

    [Test]
    public void WithoutAChoiceWhatIsFreeComesHomeOnceAndTicksArePaidBack([Values] Moment end, [Values] bool kill)
    {
        using var game = Begin();
        int gems = Currencies.Premium;
        string[]? free = null;
        game.Run("place " + Game.CurrentLevel!.Data!.LevelCompletion_TemplateName + "; wait 1");
        if (end > Moment.Win)
            game.Until(static () => Game.CurrentLevel!.PointsTallyState == PointsTallyStateID.WaitForContinueTap);
        if (end > Moment.WinScreen)
        {
            game.PassWinScreen();
            free = FreeItemsOf(game.Panel<Component_BringHomeMenu>());
        }
        if (end > Moment.Menu)
            Tick(game);

        using var again = game.Restart(kill: kill);
        string[] brought = GoodsAtHome(again);
        Assert.That(brought, free is null ? Does.Contain(Row("Level_2_3").FreeCoin1!.TemplateName) : Is.EquivalentTo(free));
        using var later = again.Restart(kill: kill);
        Assert.That(GoodsAtHome(later), Is.EquivalentTo(brought));
        Assert.That((Currencies.Premium, VictoryChestManager.NumberOfOccupiedSlots(), Row("Level_2_3").TimesWon), Is.EqualTo((gems, 1, 1)));
    }

    [Test]
    public void AKillAtAnyMomentOnTheWayHomeCountsTheWinAndBringsTheChoiceOnce()
    {
        KillMoments moments;
        string copies = Directory.CreateTempSubdirectory("zuvivi").FullName;
        string[] free;
        string paid;
        int gems;
        using (var game = WinWithMenu(out var menu))
        {
            (free, gems) = (FreeItemsOf(menu), Currencies.Premium);
            paid = Tick(game);
            moments = new KillMoments(Folder, copies);
            moments.Copy();
            game.Host.Hand.Type(Key.Escape);
            game.Until(static () =>
            {
                // The autosave may come in any frame, also in the last one of the level.
                if (Game.CurrentLevel is { CompletedState: LevelCompleteStateID.ReturnToWorldMap } level)
                    level.SaveInNextFrame();
                return Game.GameState == GameStateID.InLevel && Game.InAHomeArea;
            });
            GoodsAtHome(game);
        }
        foreach (string folder in moments.Folders)
        {
            using var next = new RunningGame(folder).StartUp();
            string[] brought = GoodsAtHome(next);
            Assert.That(
                brought,
                Is.EquivalentTo(Currencies.Premium == gems ? free : [.. free, paid]),
                $"killed after write {Path.GetFileName(folder)} of {moments.Folders.Count}"
            );
            Assert.That(Row("Level_2_3").TimesWon, Is.EqualTo(1));
        }
        Directory.Delete(copies, recursive: true);
    }

    [Test]
    public void AnEscapeTooManyTakesWhatIsFreeAlong()
    {
        using var game = WinWithMenu(out var menu);
        var nest = MatchObjectDefinition.GetDefinition(ForSale)!;
        menu.Fill([new BringHomeEntry(nest, true, Count: 2), new BringHomeEntry(nest, false)]);
        int gems = Currencies.Premium;
        game.Host.Hand.Type(Key.Escape);
        game.UntilHome();
        Assert.That(
            (QVSaveLoad.LoadBringHomeData()!.m_drawnObjectsData!.Count(static item => item.m_templateName == ForSale), Currencies.Premium),
            Is.EqualTo((2, gems))
        );
    }

    [TestCase(2)]
    [TestCase(3)]
    public void QuickClicksOnACardTickIt(int clicks)
    {
        using var game = WinWithMenu(out var menu);
        foreach (bool isTicked in new[] { true, false })
        {
            for (int click = 0; click < clicks; click++)
            {
                game.Host.Hand.Tap(menu.UI_MenuItems[1].Object);
                game.Host.Frames(5);
            }
            game.Host.Frames(30);
            Assert.That(menu.UI_MenuItems[1].m_selected, Is.EqualTo(isTicked), "as one click does");
        }
    }

    [Test]
    public void AMenuPushedOffTheStackComesBack()
    {
        using var game = WinWithMenu(out var menu);
        int entries = menu.UI_MenuItems.Count;
        UIManager.Instance!.CloseAllUI(false);
        Assert.That(game.Panel<Component_BringHomeMenu>().UI_MenuItems, Has.Count.EqualTo(entries));
        game.ClickIn<Component_BringHomeMenu>("Button - Bring Home Done");
        game.UntilHome();
    }

    [Test]
    public void AChoiceThatCantBeSavedCostsNothingAndBringsWhatIsFree()
    {
        using var game = WinWithMenu(out var menu);
        var (free, gems) = (FreeItemsOf(menu), Currencies.Premium);
        game.Click(OfferNest(game, menu).Object);
        menu.UI_MenuItems.Add(null!);
        Session.Log.Expect("The take-home choice can't be saved.");
        menu.ClickCloseBtnEvent();
        menu.UI_MenuItems.Remove(null!);
        Assert.That(GoodsAtHome(game), Is.EquivalentTo(free));
        Assert.That((Currencies.Premium, Row("Level_2_3").TimesWon), Is.EqualTo((gems, 1)));
    }

    [Test]
    public void AClickOnACardBesideTheTextThatExplainsThemTicksIt()
    {
        using var game = WinWithMenu(out var menu);
        UI_TutorManager.Instance.IsSwitchedOff = false;
        UI_TutorManager.Instance.RunTutorWithTutorStep(TutorStep.SD_Rewards, forceRun: true);
        game.Until(static () => UI_TutorManager.Instance.IsCurrentTutorShowingTip());
        game.Run("wait 1");
        var card = menu.UI_MenuItems[1];
        bool before = card.m_selected;
        game.Host.Hand.Tap(ScriptedHand.PixelOf(card.Object.Find("CheckBox") ?? card.Object));
        game.Host.Frames(30);
        Assert.That((card.m_selected, UI_TutorManager.Instance.IsCurrentTutorShowingTip()), Is.EqualTo((!before, false)));
    }

    [Test]
    public void AWonChestUnlocksAtHomeAndOneBoughtWithAFullRoomComesAsAnItem()
    {
        using var game = WinWithMenu(out var menu);
        var won = menu.UI_MenuItems[0];
        game.Click(won.Object);
        Assert.That((won.m_victoryChestCollected, won.m_selected), Is.EqualTo((true, false)));
        string chest = won.Entry.Definition.TemplateName;
        game.ClickIn<Component_BringHomeMenu>("Button - Bring Home Done");
        game.UntilHome();
        game.ClickIn<UIPanel_ChooseLevel>("CloseBtn");
        game.Run("wait 2");
        game.Click(Main.victoryChestsInventory!.Object);
        game.Click(game.Panel<Component_ModalVictoryChestRoom>().chestItems[0].Object.Find("Start"));
        Assert.That(VictoryChestManager.chestsInventory[0].GetState(), Is.EqualTo(VictoryChestState.Unlocking));
        game.Host.Hand.Type(Key.Escape);

        game.Run($"chest {chest}; chest {chest}; wait 2");
        game.Begin(8);
        game.Win();
        var offered = game.Panel<Component_BringHomeMenu>().UI_MenuItems[0];
        var (gems, bought) = (Currencies.Premium, offered.Entry);
        game.Click(offered.Object);
        game.ClickIn<Component_BringHomeMenu>("Button - Bring Home Done");
        using var again = game.Restart(kill: true);
        string[] atHome = GoodsAtHome(again);
        Assert.That(atHome.Count(name => name == bought.Definition.TemplateName), Is.EqualTo(1));
        Assert.That(
            (bought.Cost > 0, gems - Currencies.Premium, VictoryChestManager.NumberOfOccupiedSlots()),
            Is.EqualTo((true, bought.Cost, 3))
        );
    }

    [TestCase(false)]
    [TestCase(true)]
    public void OnlyATickedElfOfTheLevelJoinsTheCamp(bool isTicked)
    {
        using var game = StartWithLevelsWon(Folder, 6);
        game.Run("give Premium 5000; place Zuvivi_Crimson_1_Root 2; wait 1");
        game.Begin(7);
        game.Run("place Zuvivi_Grass_1_Root; wait 1");
        game.Win();
        var menu = game.Panel<Component_BringHomeMenu>();
        var elf = Monster.Monsters[0];
        menu.Fill([new BringHomeEntry(elf.Definition!, false, Item: elf)]);
        menu.OnShowBegin();
        game.Host.Frames(5);
        if (isTicked)
            game.Click(menu.UI_MenuItems[0].Object);
        game.ClickIn<Component_BringHomeMenu>("Button - Bring Home Done");
        game.UntilHome();
        game.ClickIn<UIPanel_ChooseLevel>("CloseBtn");
        game.Run("wait 6");
        using var again = game.Restart(kill: true);
        again.Run("wait 6");
        foreach (
            var orb in DrawnObject
                .GetAllDrawnObjects()
                .Where(static item => item.IsLoot && !item.IsIcon && !item.InFog && item.HasCustomLoot)
                .ToList()
        )
            orb.ConfirmedTap();
        again.Run("wait 3");
        using var later = again.Restart();
        Assert.That((Monster.Monsters.Count, OwnedMonsterManager.GetOwnedMonstersCount()), Is.EqualTo(isTicked ? (3, 3) : (2, 2)));
    }

    [Test]
    public void AnOfferKeepsItsLimit()
    {
        using var game = StartWithLevelsWon(Folder, 7);
        var level = Row("Level_2_4");
        for (int roll = 0; roll < 200; roll++)
        {
            int allowed = 2 + roll % 5;
            var offer = BringHomeOffer.Roll(level, allowed, []);
            Assert.That(offer[0].IsVictoryChest);
            var counted = offer
                .Skip(1)
                .Where(entry =>
                    entry.Definition != level.PremiumReward && !entry.Definition.TemplateName.EndsWith("_Chest", StringComparison.Ordinal)
                );
            Assert.That(counted.Count(), Is.InRange(1, allowed));
        }
    }

    /// <summary>What the menu offers for nothing, and the prize of the win itself.</summary>
    private static string[] FreeItemsOf(Component_BringHomeMenu menu) =>
        [
            Row("Level_2_3").GetProgressRewardTemplateName(),
            .. menu
                .UI_MenuItems.Where(static item => item.Entry.IsFree)
                .SelectMany(static item => Enumerable.Repeat(item.Entry.Definition.TemplateName, item.Entry.Count)),
        ];

    /// <summary>Ticks something for gems.</summary>
    private static string Tick(RunningGame game)
    {
        var item = game.Panel<Component_BringHomeMenu>()
            .UI_MenuItems.First(static item => item is { m_victoryChestCollected: false, Entry.Cost: > 0 });
        game.Click(item.Object);
        Assert.That(item.m_selected);
        return item.Entry.Definition.TemplateName;
    }

    /// <summary>What lies in the camp's reward orbs once all has arrived.</summary>
    private static string[] GoodsAtHome(RunningGame game)
    {
        game.UntilHome();
        game.Run("wait 2");
        if (UIManager.HasUI)
            game.ClickIn<UIPanel_ChooseLevel>("CloseBtn");
        game.Run("wait 6");
        return
        [
            .. DrawnObject
                .GetAllDrawnObjects()
                .Where(static item => item.IsLoot && !item.IsIcon && item.HasCustomLoot)
                .SelectMany(static orb => orb.CustomLootBundle.GetAllListTemplateNames()),
        ];
    }

    private static Component_BringHomeMenuItem OfferNest(RunningGame game, Component_BringHomeMenu menu)
    {
        menu.Fill([new BringHomeEntry(MatchObjectDefinition.GetDefinition(ForSale)!, false)]);
        menu.OnShowBegin();
        game.Host.Frames(5);
        return menu.UI_MenuItems[0];
    }

    private RunningGame Begin()
    {
        var game = StartWithLevelsWon(Folder, 6);
        game.Run("give Premium 500");
        // An egg chest is always among what is free.
        typeof(Tuning).GetProperty(nameof(Tuning.k_chanceOfFreeEggChest))!.SetValue(Tuning.Current, 1f);
        game.Begin(7);
        return game;
    }

    private RunningGame WinWithMenu(out Component_BringHomeMenu menu)
    {
        var game = Begin();
        game.Win();
        menu = game.Panel<Component_BringHomeMenu>();
        return game;
    }
}
