using Zuvivi.Tests.App;

namespace Zuvivi.Tests.Items;

/// <summary>What shows through the fog isn't the player's yet.</summary>
public sealed class OwnedThingsTests : SavedGameTest
{
    [Test]
    public void AStorageRaisesItsCapOnceWhenItsFogLifts()
    {
        using var game = new RunningGame(Folder).StartUp();
        game.Run("open E; wait 6; close");
        var storage = DrawnObject.CategoryObjects[CategoryID.StoneStorage]!.Single();
        int cap = Currencies.GetCurrencyCaps(CurrencyID.Stone);
        CurrencyStorage_FixUp.CheckStorage();
        Assert.That((storage.InFog, Currencies.GetCurrencyCaps(CurrencyID.Stone)), Is.EqualTo((true, cap)));
        game.Run("open H; wait 6; close");
        CurrencyStorage_FixUp.CheckStorage();
        Assert.That((storage.InFog, Currencies.GetCurrencyCaps(CurrencyID.Stone)), Is.EqualTo((false, cap + (int)storage.Strength)));
    }

    [Test]
    public void AHutInTheFogHasNoPriceAndAGreyOneNoBeds()
    {
        using var game = new RunningGame(Folder).StartUp();
        game.Run("open E; wait 4; close; open H; wait 4; close; place Zuvivi_Grass_1_Root 1; wait 2");
        var huts = DrawnObject.CategoryObjects[CategoryID.MonsterHouse]!;
        int price = Price();
        game.Run("open J; wait 4; close");
        var hut = huts[^1];
        Assert.That((huts.Count, hut.InFog, Price()), Is.EqualTo((3, true, price)));
        game.Run("open K; wait 4; close");
        Assert.That((huts.Count, hut.InFog, hut.Dead), Is.EqualTo((3, false, true)));
        Assert.That(Price(), Is.GreaterThan(price));
        var elf = Monster.ActiveMonsters[0];
        var beds = new HashSet<DrawnObject?>();
        for (int i = 0; i < 60 && elf.TrySendToRelax(); i++)
            beds.Add(elf.ActionTarget);
        Assert.That(beds, Is.EquivalentTo(huts.Except([hut])));

        static int Price() =>
            Component_BuildMenu.MenuItemDefinitions.First(static row => row.TemplateName == "MonsterHouse_1").GetCurrentCost();
    }
}
