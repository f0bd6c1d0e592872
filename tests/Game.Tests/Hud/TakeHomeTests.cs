using Zuvivi.Tests.App;
using static Zuvivi.Tests.Hud.LevelFlow;

namespace Zuvivi.Tests.Hud;

public sealed class TakeHomeTests : SavedGameTest
{
    private const string ForSale = "Zuvivi_Toadstool_Nest";

    [Test]
    public void TickedItemsComeHomeOnceAndArePaidOnce()
    {
        using var game = WinWithMenu(out var menu);
        Assert.That(VictoryChestManager.NumberOfOccupiedSlots(), Is.EqualTo(1));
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
        Assert.That(QVSaveLoad.LoadBringHomeData()!.m_drawnObjectsData!.Count(static item => item.m_templateName == ForSale), Is.EqualTo(1));
        game.ClickIn<UIPanel_ChooseLevel>("CloseBtn");
        game.Run("wait 4");

        using var again = game.Restart();
        Assert.That((Currencies.Premium, VictoryChestManager.NumberOfOccupiedSlots(), Row("Level_2_3").TimesWon), Is.EqualTo((gems - price, 1, 1)));
        Assert.That(QVSaveLoad.LoadBringHomeData(), Is.Null);
        Assert.That(DrawnObject.GetAllDrawnObjects().Count(static item => item.Definition?.TemplateName == "Element_LootBall_7"), Is.EqualTo(1));
    }

    [TestCase(false)]
    [TestCase(true)]
    public void GemsForOpenTicksComeBackWhenTheProgramEnds(bool kill)
    {
        using var game = WinWithMenu(out var menu);
        int gems = Currencies.Premium;
        game.Click(OfferNest(game, menu).Object);
        Assert.That(Currencies.Premium, Is.LessThan(gems));
        using var again = game.Restart(kill: kill);
        again.UntilHome();
        Assert.That((Currencies.Premium, VictoryChestManager.NumberOfOccupiedSlots(), Row("Level_2_3").TimesWon), Is.EqualTo((gems, 1, 1)));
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
    public void AnOfferKeepsItsLimit()
    {
        using var game = StartWithLevelsWon(Folder, 7);
        var level = Row("Level_2_4");
        for (int roll = 0; roll < 200; roll++)
        {
            int allowed = 2 + roll % 5;
            var offer = BringHomeOffer.Roll(level, allowed, []);
            Assert.That(offer[0].IsVictoryChest);
            var counted = offer.Skip(1).Where(entry => entry.Definition != level.PremiumReward && !entry.Definition.TemplateName.EndsWith("_Chest", StringComparison.Ordinal));
            Assert.That(counted.Count(), Is.InRange(1, allowed));
        }
    }

    private static Component_BringHomeMenuItem OfferNest(RunningGame game, Component_BringHomeMenu menu)
    {
        menu.Fill([new BringHomeEntry(MatchObjectDefinition.GetDefinition(ForSale)!, false)]);
        menu.OnShowBegin();
        game.Host.Frames(5);
        return menu.UI_MenuItems[0];
    }

    private RunningGame WinWithMenu(out Component_BringHomeMenu menu)
    {
        var game = StartWithLevelsWon(Folder, 6);
        game.Run("give Premium 500");
        game.Begin(7);
        game.Win();
        menu = game.Panel<Component_BringHomeMenu>();
        return game;
    }
}
