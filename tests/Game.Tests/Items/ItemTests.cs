using Zuvivi.Tests.Persistence;
using Zuvivi.Tests.Worlds;

namespace Zuvivi.Tests.Items;

/// <summary>Taps, records and the end of items.</summary>
public sealed class ItemTests : GameTest
{
    private static readonly string[] meadow = [".....", ".....", "....."];

    [Test]
    public void TapsGiveLootUntilTheyRunOut()
    {
        Garden.Open(meadow);
        var chest = Garden.Put("Chest", 2, 1);
        Garden.Run(0.1f);
        Tap(chest);
        Assert.That((chest.m_tapsLeft, Garden.Count("Stone")), Is.EqualTo((1, 2)));
        Tap(chest);
        Assert.That((chest.Exists(), Garden.Count("Stone")), Is.EqualTo((false, 4)));

        static void Tap(DrawnObject chest)
        {
            chest.Price.IsPaid = true;
            chest.Tapped();
            Garden.Run(3);
        }
    }

    [Test]
    public void ASavedItemComesBackTheSame()
    {
        SaveHost.Open();
        Garden.Open(meadow);
        var chest = Garden.Put("Chest", 2, 1);
        Garden.Run(0.1f);
        (chest.m_tapsLeft, chest.Price.IsPaid) = (1, true);
        ulong number = chest.m_guid;
        QVSaveLoad.SaveLevelData(Game.CurrentLevel!.GetSaveDataObject()!, Level.LevelHomeID);
        Garden.Open(meadow);
        var again = Garden.At(2, 1)!;
        Assert.That(
            (again.m_guid, again.TemplateName, again.m_tapsLeft, again.Price.IsPaid, again != chest),
            Is.EqualTo((number, "Chest", 1, true, true))
        );
    }

    [Test]
    public void LootThatFoundNoRoomIsNotRolledAnewAfterARestart()
    {
        SaveHost.Open();
        Garden.Open(".....");
        var chest = Garden.Put("Chest", 0, 0);
        Garden.PutRow("Rock", 3, x: 1);
        Garden.Run(0.1f);
        chest.Price.IsPaid = true;
        chest.Tapped();
        Garden.Run(3);
        Assert.That((chest.m_tapsLeft, Garden.Count("Stone")), Is.EqualTo((2, 1)), "one of two found room, and the tap was given back");
        QVSaveLoad.SaveLevelData(Game.CurrentLevel!.GetSaveDataObject()!, Level.LevelHomeID);
        Garden.Open(".....");
        foreach (var rock in DrawnObject.GetDefObject("Rock")!.ToArray())
            rock.DestroySilently();
        Garden.At(0, 0)!.Tapped();
        Garden.Run(3);
        Assert.That((Garden.At(0, 0)!.m_tapsLeft, Garden.Count("Stone")), Is.EqualTo((1, 2)));
    }

    [Test]
    public void NoSaveComesBetweenAMergeAndWhatItGives()
    {
        Garden.Open(meadow);
        Garden.PutRow("Flower_1", 3);
        Garden.Run(0.1f);
        Garden.At(1, 0)!.TryFindAndTriggerAnyMerges();
        Loop.While(() => Garden.At(1, 0) is { MatchState: MatchStateID.Matching }, () => Garden.Run(0.01f));
        Assert.That(
            DrawnObject.GetSaveDataForAllDrawnObjects().ConvertAll(record => record.m_templateName),
            Is.EqualTo(new[] { "Flower_2" })
        );
    }

    [Test]
    public void ItemGuidsAreUnique()
    {
        Garden.Open(meadow);
        var record = Garden.Put("Stone", 2, 1).GetSaveDataObject();
        record.m_position = new Vector3(Garden.Board.GetCellByBoardIndex(4, 1)!.Center, 0);
        var second = DrawnObject.LoadFromSave_Entity(record, droppedFromInstanceLoot: false)!;
        Assert.That(second.m_guid, Is.Not.EqualTo(Garden.At(2, 1)!.m_guid));
    }

    [Test]
    public void ItemsFromACloudCopyStartWithFullHitPointsAndSpawnCharges()
    {
        Garden.Open(meadow);
        var rock = Restored("Rock", 2);
        var spring = Restored("Spring", 4);
        Assert.That((rock.HP, spring.m_spawnChargesLeft), Is.EqualTo((10f, 3)));

        static DrawnObject Restored(string kind, int x)
        {
            var item = Garden.Put(kind, x, 1);
            var record = SaveData_DrawnObject.Parse(Json.Write(item.GetSaveDataObject().GetMessage()));
            item.DestroySilently();
            return DrawnObject.LoadFromSave_Entity(record, droppedFromInstanceLoot: false)!;
        }
    }

    [Test]
    public void ACloudCopyKeepsWhatCoinsAreWorthAndWhatWasPaid()
    {
        Garden.Open(meadow);
        var (coins, chest) = (Garden.Put("Magic_Coin_Overflow", 2, 1), Garden.Put("Chest", 4, 1));
        Garden.Run(0.1f);
        (coins.Strength, chest.Price.IsPaid) = (500, true);
        Assert.That((Restored(coins).Strength, Restored(chest).Price.IsPaid), Is.EqualTo((500f, true)));

        static DrawnObject Restored(DrawnObject item)
        {
            var record = new SaveData_DrawnObject();
            QVSaveLoad.InitFromStream(record, QVSaveLoad.GetSaveStream(item.GetSaveDataObject()));
            item.DestroySilently();
            return DrawnObject.LoadFromSave_Entity(record, droppedFromInstanceLoot: false)!;
        }
    }

    [Test]
    public void AnUnknownItemKeepsItsRecord()
    {
        Garden.Open(meadow);
        var stone = Garden.Put("Stone", 2, 1);
        var record = stone.GetSaveDataObject();
        stone.DestroySilently();
        (record.m_templateName, record.m_tapsLeft) = ("Forgotten", 3);
        var parcel = DrawnObject.LoadFromSave_Entity(record, droppedFromInstanceLoot: false)!;
        var saved = parcel.GetSaveDataObject();
        Assert.That((parcel.IsTemporary, saved.m_templateName, saved.m_tapsLeft), Is.EqualTo((true, "Forgotten", 3)));
    }

    [Test]
    public void AnItemFromTheOrbOfANewerGameIsNewThere()
    {
        Garden.Open(meadow);
        var kinds = MatchObjectDefinition.Definitions;
        var bush = kinds["Stone"]!;
        bush.HarvestCharges = 4;
        kinds.Remove("Stone");
        var parcel = DrawnObject.Create("Stone")!;
        Garden.Run(0.1f);
        var record = parcel.GetSaveDataObject();
        parcel.DestroySilently();
        kinds["Stone"] = bush;
        Assert.That(DrawnObject.LoadFromSave_Entity(record, droppedFromInstanceLoot: false)!.Harvests.Left, Is.EqualTo(4));
    }

    [TestCase("", TestName = "Without the items' table, a camp is saved as it was")]
    [TestCase("Chest", TestName = "Without a kind and its placeholder, a camp is saved as it was")]
    public void WhatCantBeBuiltIsSavedAsItWas(string unknown)
    {
        SaveHost.Open();
        Garden.Open(meadow);
        Garden.PutRow("Stone", 2);
        (Garden.Put("Chest", 2, 1).m_tapsLeft, Garden.Put("Chest", 4, 1).m_tapsLeft) = (1, 2);
        Garden.Run(0.1f);
        string before = Save();

        DrawnObject.SceneChangeCleanup();
        foreach (
            string kind in MatchObjectDefinition
                .Definitions.Keys.Where(kind => unknown.Length == 0 || kind == unknown || kind.StartsWith("Temp", StringComparison.Ordinal))
                .ToArray()
        )
            MatchObjectDefinition.Definitions.Remove(kind);
        Meadow.Open(meadow)!.LoadComplete_StartPlaying();
        Garden.Run(0.1f);
        Assert.That(Save(), Is.EqualTo(before));

        static string Save()
        {
            var level = Game.CurrentLevel!.GetSaveDataObject()!;
            QVSaveLoad.SaveLevelData(level, Level.LevelHomeID);
            return string.Join('\n', level.m_drawnObjectsData!.OrderBy(item => item.m_guid).Select(item => item.Export().WriteToJson()));
        }
    }

    [Test]
    public void ADestroyedItemLeavesNoReferences()
    {
        Garden.Open(meadow);
        var flower = Garden.Put("Flower_1", 2, 1);
        flower.DestroyDrawnObject();
        Garden.Run(2);
        Assert.That(
            (flower.Exists(), Garden.At(2, 1), Garden.Count("Flower_1"), DrawnObject.GetSaveList().Count),
            Is.EqualTo((false, (DrawnObject?)null, 0, 0))
        );
    }

    [TestCase("Flower_3", 3)]
    [TestCase("Stone", 0)]
    public void SellingPaysOnce(string kind, int coins)
    {
        Currencies.Init();
        Currencies.MakeSureCapIsAtLeast(CurrencyID.Emblems, 100);
        Garden.Open(meadow);
        int before = Currencies.GetCurrencyAmount(CurrencyID.Emblems);
        var item = Garden.Put(kind, 2, 1);
        Garden.Run(0.1f);
        item.TrySell(disableConfirm: true, ignoreSellable: true);
        item.TrySell(disableConfirm: true, ignoreSellable: true);
        Garden.Run(1);
        Assert.That(
            (Currencies.GetCurrencyAmount(CurrencyID.Emblems) - before, item.Exists(), Garden.At(2, 1)),
            Is.EqualTo((coins, false, (DrawnObject?)null))
        );
    }

    [Test]
    public void AnOrbSellsForWhatIsInIt()
    {
        Garden.Open(meadow);
        var orb = LootOrb.Create(["Flower_2", "Flower_3"])!;
        Assert.That(orb.SellValue, Is.EqualTo(5));
    }

    [Test]
    public void TheHealthMeterLeavesOtherBarsAlone()
    {
        Garden.Open(meadow);
        var rock = Garden.Put("Rock", 2, 1);
        Garden.Run(0.1f);
        rock.DoDamage(1);
        rock.DetachProgressBar();
        var build = rock.AttachProgressBar("WorldUI_Slider_Build");
        rock.DoDamage(1);
        Garden.Run(8);
        Assert.That((rock.GetProgressBar(), rock.HP), Is.EqualTo((build, 8f)));
    }

    [Test]
    public void ObstaclesAreRedOnlyDuringADrag()
    {
        Garden.Open("......");
        Garden.Put("Rock", 4, 0);
        var item = Garden.Put("Stone", 0, 0);
        var cell = Garden.Board.GetCellByBoardIndex(4, 0)!;
        Garden.Hold(item, 4, 0);
        Assert.That(cell.HighlightedRed, Is.True);
        Garden.LetGo(item);
        Assert.That((cell.HighlightedRed, item.Idle), Is.EqualTo((false, true)));
    }

    [Test]
    public void TheLootOfAChestIsThereAtOnceAndShowsLater()
    {
        Garden.Open("....");
        var place = Garden.Board.GetCellByBoardIndex(0, 0)!.Position;
        Garden.Put("Flower_1", 0, 0);
        var loot = DrawnObject.MadeBy(() => DrawnObject.CreateAtPointAndSwoopToFreeCell("Stone", place)).Single();
        loot.ComeOutAfter(0.3f);
        Garden.Run(0.25f);
        Assert.That(
            (loot.m_metaCell is not null, loot.IsInASelectableState(false), Vector2.Distance(loot.Position2D, Globals.Vec2(place))),
            Is.EqualTo((true, false, 0f))
        );
        Assert.That(loot.Root.LocalScale.X, Is.LessThan(0.01f));
        Garden.Run(2);
        Assert.That(
            (loot.Idle, loot.IsInASelectableState(false), loot.Root.LocalScale, loot.Position2D),
            Is.EqualTo((true, true, Vector3.One, loot.m_metaCell!.Center))
        );
    }
}
