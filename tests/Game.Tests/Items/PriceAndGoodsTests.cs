using Zuvivi.Tests.Creatures;
using Zuvivi.Tests.Worlds;

namespace Zuvivi.Tests.Items;

/// <summary>Nothing with a price comes free, nothing pays twice, and a merge keeps what the player gave.</summary>
public sealed class PriceAndGoodsTests : GameTest
{
    [TestCase(19, 19, false)]
    [TestCase(20, 0, true)]
    [TestCase(45, 25, true)]
    public void AGemChestOpensForItsPriceOnce(int gems, int left, bool opens)
    {
        Currencies.Init();
        Garden.Open(".....", ".....");
        var chest = Garden.Put("Chest", 2, 1);
        Garden.Run(0.1f);
        Currencies.Premium = gems;
        Assert.That(chest.Price.IsDue, Is.True);
        chest.Price.Pay();
        chest.Price.Pay();
        chest.Tapped();
        Garden.Run(3);
        Assert.That((Currencies.Premium, Garden.Count("Stone") > 0), Is.EqualTo((left, opens)));
    }

    [Test]
    public void AChestKeepsItsReducedPriceInALootOrb()
    {
        Currencies.Init();
        Garden.Open(".");
        var chest = Garden.Put("Chest", 0, 0);
        Garden.Run(0.1f);
        Preferences.SetInt("ReduceOpenChestCost_" + chest.GUID_String, 15);
        var block = chest.m_metaCell!;
        chest.VacateMetaCell();
        var stone = Garden.Put("Stone", 0, 0);
        chest.ForcePushHomelessObjectToNewLocationOrOrb(block);
        Garden.Run(1);
        stone.DestroyDrawnObject(DeathReasonID.Sold);
        DrawnObject.CategoryObjects[CategoryID.LootOrbs]!.Single().Tapped();
        Garden.Run(2);
        Currencies.Premium = 5;
        Garden.At(0, 0)!.Price.Pay();
        Assert.That(Currencies.Premium, Is.Zero);
    }

    [Test]
    public void WhatACloudSetsFreeIsSavedWithItsPrice()
    {
        Currencies.Init();
        Garden.Open(".....", ".....");
        Currencies.Premium = 45;
        var panel = new SceneObject("Panel").Add<UIPanel_OpenMysteriousCloud>();
        panel.InitFromDefinition(new UIPanelData_OpenMysteriousCloud(true, 20, static () => Garden.Put("Stone", 2, 1), "", ""));
        panel.OnBtnBuyClicked();
        var saved = QVSaveLoad.LoadLevelData(Level.LevelHomeID)?.m_drawnObjectsData;
        Assert.That(
            (QVSaveLoad.LoadPlayerData()?.m_premium, saved?.Count(static item => item.m_templateName == "Stone")),
            Is.EqualTo((25, 1))
        );
    }

    [TestCase(GameActionTypeID.ZuviviPower, "..")]
    [TestCase(GameActionTypeID.PremiumLand, "A.")]
    [TestCase(GameActionTypeID.PremiumLand5, "A.")]
    public void AFullGoalOpensNoPremiumLandUnpaid(GameActionTypeID goalType, string land)
    {
        Meadow.Open("A.");
        var area = Board.Instance!.m_fogMap!.FogAreas[FogGroupID.A]!;
        (area.m_fogGoal!.GoalType, area.m_fogGoal.isFull) = (goalType, true);
        area.Tapped();
        Meadow.Run(4);
        Assert.That(Meadow.Picture(), Is.EqualTo(new[] { land }));
    }

    [TestCase(true, false, 3)]
    [TestCase(false, false, 0)]
    [TestCase(false, true, 0)]
    public void SellingPaysOnlyAtHome(bool isHome, bool isEvent, int coins)
    {
        Currencies.Init();
        Currencies.MakeSureCapIsAtLeast(CurrencyID.Emblems, 100);
        Garden.Open("...");
        if (!isHome)
        {
            Meadow.PutTable("MoreLevels", "Level ID,Ver,Event Type", isEvent ? "Level_Away,1,1" : "Level_Away,1,0");
            LevelDataManager.LevelData["Level_Away"] = new LevelData(new ExcelTextDatabase("MoreLevels").Rows[0]);
            Resources.Put("Level_Away", new TextFile("Level_Away", Meadow.Map(["..."])));
            DrawnObject.SceneChangeCleanup();
            World.Current.LoadScene("Scene_Level");
            World.Current.RunFrame(0);
            Level.Load("Level_Away");
        }
        int before = Currencies.Emblems;
        var item = Garden.Put("Flower_3", 1, 0);
        Garden.Run(0.1f);
        item.SetDynamicSellValue(3);
        Assert.That((Game.InAHomeArea, Game.InAnEventArea), Is.EqualTo((isHome, isEvent)));
        item.Event_TrySellConfirmed();
        Garden.Run(1);
        Assert.That((Currencies.Emblems - before, item.Exists()), Is.EqualTo((coins, false)));
    }

    [Test]
    public void WhatASalePaysBeyondTheStorageStaysAsACoin()
    {
        Currencies.Init();
        Garden.Open("...");
        Currencies.SetBaseCurrencyCaps(CurrencyID.Emblems, 100);
        Currencies.Emblems = 99;
        var item = Garden.Put("Flower_3", 1, 0);
        Garden.Run(0.1f);
        item.SetDynamicSellValue(3);
        item.Event_TrySellConfirmed();
        Garden.Run(1);
        Assert.That((Currencies.Emblems, DrawnObject.GetDefObject("Magic_Coin_Overflow")?.Single().Strength), Is.EqualTo((100, 2f)));
    }

    [TestCase(false)]
    [TestCase(true)]
    public void AnOrbGivesEachItemOnce(bool asInstances)
    {
        Garden.Open(".....", ".....");
        List<string> kinds = ["Flower_2", "Flower_3"];
        var orb = asInstances
            ? LootOrb.Create(kinds.ConvertAll(static kind => DrawnObject.Create_SaveData(MatchObjectDefinition.GetDefinition(kind)!)!))!
            : LootOrb.Create(kinds)!;
        orb.SetRootPosition(Board.MapGridToWorld(2, 1));
        Garden.Run(1);
        for (int taps = 0; taps < 4 && orb.Exists(); taps++)
        {
            orb.Tapped();
            Garden.Run(2);
        }
        Assert.That((Garden.Count("Flower_2"), Garden.Count("Flower_3"), orb.Exists()), Is.EqualTo((1, 1, false)));
    }

    [Test]
    public void AMergedElfKeepsItsName()
    {
        Camp.Open();
        var elves = Enumerable.Range(0, 3).Select(static _ => Camp.Put(Camp.Elf, 4, 3)).ToList();
        Garden.Run(0.1f);
        elves.ForEach(static elf => elf.FirstName = "Named by the player");
        Camp.DropOn(elves[0], elves[1]);
        Garden.Run(3);
        Assert.That(Monster.Monsters.Select(static elf => elf.FirstName), Is.EqualTo(new[] { "Named by the player" }));
    }
}
