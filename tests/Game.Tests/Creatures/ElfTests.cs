using Zuvivi.Tests.Items;
using Zuvivi.Tests.Persistence;

namespace Zuvivi.Tests.Creatures;

/// <summary>What elves do all day.</summary>
public sealed class ElfTests : GameTest
{
    [Test]
    public void ThreeEggsHatchAnElfThatWorksAndSortsWhatItBrings()
    {
        Camp.Open();
        Garden.PutRow(Camp.Egg, 2);
        Garden.Put("Mushroom_3", 7, 4);
        var alike = Garden.Put("Mushroom_1", 1, 4);
        Garden.Drag(Garden.Put(Camp.Egg, 5, 2), 0, 1);
        Assert.That((Garden.Count(Camp.Egg), Monster.NumMonsters), Is.EqualTo((0, 1)));
        var elf = Monster.Monsters[0];
        Assert.That(
            (elf.m_homeLevelID, elf.FirstName, OwnedMonsterManager.GetOwnedMonstersCount()),
            Is.EqualTo((Level.LevelHomeID, elf.FirstName, 1))
        );
        Assert.That(elf.FirstName, Is.Not.Empty);
        Camp.RunUntil(() => elf.MonsterState == MonsterStateID.Harvest, 60, "it finds work by itself");
        Camp.RunUntil(() => elf.m_carryObject.Exists(), 60, "it carries away what it gathered");
        var found = elf.m_carryObject!;
        Camp.RunUntil(() => found.m_metaCell is not null && !elf.m_carryObject.Exists(), 30, "it puts it down");
        if (found.Definition == alike.Definition)
            Assert.That(
                Math.Abs(found.m_metaCell!.m_xCellIndexLowerLeft - 1) + Math.Abs(found.m_metaCell.m_yCellIndexLowerLeft - 4),
                Is.EqualTo(1),
                "beside its like"
            );
    }

    [Test]
    public void AnElfDroppedOnAPlantGathersThereAndRemembersTheOrder()
    {
        Camp.Open();
        var elf = Camp.Put(Camp.Elf, 1, 1);
        var plant = Garden.Put("Mushroom_3", 8, 4);
        Garden.Run(0.2f);
        elf.SetToIdle();
        Assert.That(elf.UpdateDragTargetFeedback(plant));
        elf.DroppedOnPotentialActionObject(plant, showText: true);
        Assert.That(
            (elf.MonsterState, elf.AutonomyLevel, plant.HasHarvester),
            Is.EqualTo((MonsterStateID.Harvest, AutonomyLevelID.UserDirected, true))
        );
        Assert.That(elf.m_userCampIntent.ItemsAvailableForIntent(MonsterStateID.Harvest));
        elf.SetToIdleIfInterruptible(allowForceDropOfItem: true);
        Assert.That(
            (elf.MonsterState, plant.HasHarvester, plant.HasUsers),
            Is.EqualTo((MonsterStateID.Idle, false, false)),
            "what was reserved is free again"
        );
    }

    [Test]
    public void DraggingAnElfAssignsItsWork()
    {
        Camp.Open();
        var elf = Camp.Put(Camp.Elf, 1, 1);
        var plant = Garden.Put("Mushroom_3", 8, 4);
        Garden.Run(0.2f);
        Camp.DropOn(elf, plant);
        Assert.That(
            (elf.MonsterState, elf.AutonomyLevel, plant.HasHarvester),
            Is.EqualTo((MonsterStateID.Harvest, AutonomyLevelID.UserDirected, true))
        );
        Camp.RunUntil(() => elf.m_carryObject.Exists(), 60, "it gathers there");
    }

    [Test]
    public void TheTipStaysOverAPlantThatIsFullAndGoesWhenItsElfFights()
    {
        Camp.Open();
        var plant = Garden.Put("Mushroom_3", 8, 4);
        var grumbler = Garden.Put("Mushroom_1", 1, 4);
        var worker = Camp.Put(Camp.Elf, 1, 1);
        Garden.Run(0.2f);
        worker.Select();
        worker.SetRootPosition(plant.Position2D);
        worker.OnDrag(1, 0);
        Assert.That(worker._floatingTips.Exists());
        worker.Deselect();
        worker.InitiatePlayerDirectedAttackOn(grumbler);
        Assert.That(worker._floatingTips.Exists(), Is.False);

        for (int i = 0; i < plant.Definition!.MaxConcurrentHarvesters; i++)
            Camp.DropOn(Camp.Put(Camp.Elf, 1, 1), plant);
        var late = Camp.Put("Zuvivi_Crimson_1_Root", 2, 1);
        Garden.Run(0.2f);
        late.Select();
        late.StartingDrag();
        Garden.Run(0.1f);
        late.SetRootPosition(plant.Position2D);
        late.OnDrag(1, 0);
        var tip = late._floatingTips;
        Garden.Run(1);
        late.OnDrag(-0.01f, 0);
        Assert.That((tip.Exists(), tip!.harvestable_ElfFull!.Active, late._floatingTips), Is.EqualTo((true, true, tip)));

        var alike = new[] { Camp.Put("Zuvivi_Crimson_1_Root", 2, 1), Camp.Put("Zuvivi_Crimson_1_Root", 2, 1) };
        Garden.Run(0.1f);
        late.SetRootPosition(alike[0].Position2D);
        late.OnDrag(-1, 0);
        Assert.That((late.EnoughMatchPartners(), late._floatingTips.Exists()), Is.EqualTo((true, false)), "there it will merge");
    }

    [Test]
    public void AnElfBuildsOnAtASelectedSiteAndStopsWhenItIsCarriedAway()
    {
        Camp.Open();
        var site = Garden.Put("Mushroom_1", 4, 3);
        var work = site.Constructible = site.Object.Add<Component_Constructible>();
        work.InitFromSaveData(
            new SaveData_Constructible { m_targetTemplateName = "Mushroom_4", m_timeLeft = new Timer(5000f).GetSaveDataObject() }
        );
        var elf = Camp.Put(Camp.Elf, 1, 1);
        Garden.Run(0.2f);
        elf.DroppedOnPotentialActionObject(site, showText: false);
        site.Select();
        Camp.RunUntil(() => work.SecondsLeft < 4900, 30, "it builds");
        site.StartingDrag();
        Garden.Run(0.1f);
        Assert.That(elf.MonsterState, Is.Not.EqualTo(MonsterStateID.Build));
    }

    [TestCase(0, true, MonsterStateID.Sleep)]
    [TestCase(5, true, MonsterStateID.Harvest)]
    [TestCase(5, false, MonsterStateID.Wander)]
    public void AnElfChoosesWorkByItsStrengthAndTheAvailableItems(int strength, bool hasWork, MonsterStateID expected)
    {
        Camp.Open();
        Garden.Put(Camp.House, 4, 2);
        if (hasWork)
            Garden.Put("Mushroom_3", 8, 4);
        var elf = Camp.Put(Camp.Elf, 1, 1);
        Garden.Run(0.2f);
        elf.SetToIdle();
        elf.m_workCapacityLeft = strength;
        elf.ChooseAnAutonomousAction();
        Assert.That(elf.MonsterState, Is.EqualTo(expected));
    }

    [Test]
    public void WithoutRoomAnElfKeepsOrWrapsItsLoad()
    {
        Camp.Open("...", "...");
        var elf = Camp.Put(Camp.Elf, 0, 0);
        var thing = Garden.Put("Mushroom_1", 1, 0);
        Garden.Run(0.2f);
        thing.VacateMetaCell();
        elf.CarryAndDrop(thing);
        Garden.PutRow("Mushroom_2", 3);
        Garden.PutRow("Mushroom_2", 3, y: 1);
        Garden.Run(8);
        Assert.That((elf.m_carryObject, elf.MonsterState), Is.EqualTo((thing, MonsterStateID.DropItem)), "it waits for a free place");
        Assert.That(elf.TryForceDropCarriedItem(destroyItemIfThereIsNoRoom: false));
        Garden.Run(0.2f);
        var orb = DrawnObject.CategoryObjects[CategoryID.LootOrbs]!.Single();
        Assert.That(orb.CustomLootBundle.GetAllListTemplateNames(), Is.EqualTo(new[] { "Mushroom_1" }));
    }

    [Test]
    public void WhatAMergedElfCarriedIsNotLost()
    {
        Camp.Open();
        var elves = Enumerable.Range(0, 3).Select(_ => Camp.Put(Camp.Elf, 4, 2)).ToList();
        Garden.Run(0.2f);
        foreach (var elf in elves.Take(2))
        {
            var thing = Garden.Put("Mushroom_1", 8, 4);
            Garden.Run(0.1f);
            thing.VacateMetaCell();
            elf.CarryAndDrop(thing);
        }
        elves[2].Select();
        elves[2].StartingDrag();
        elves[2].OnDrag(0.1f, 0);
        elves[2].PlayerDroppedFromDrag();
        elves[2].LetGo();
        Garden.Run(3);
        Assert.That(
            (Monster.NumMonsters, Monster.Monsters[0].GetTemplateName, Garden.Count("Mushroom_1")),
            Is.EqualTo((1, "Zuvivi_Grass_2_Root", 2))
        );
        Assert.That(
            DrawnObject.GetDefObject("Mushroom_1")!.Select(item => item.Root.ActiveInHierarchy && item.m_metaCell is not null),
            Is.All.True
        );
    }

    [Test]
    public void OwnedElvesAreTheSameAfterARestartNoneLostNoneDoubled()
    {
        SaveHost.Open();
        Camp.Open();
        var first = Camp.Put(Camp.Elf, 1, 1);
        var second = Camp.Put("Zuvivi_Crimson_2_Root", 5, 2);
        Garden.Run(0.5f);
        (first.FirstName, first.m_workCapacityLeft) = ("\"Bo\"", 3);
        first.Select();
        ulong[] guids = [first.GUID, second.GUID];

        for (int restart = 0; restart < 2; restart++)
        {
            Restart();
            Assert.That(DrawnObject.s_guidCounter, Is.GreaterThan(guids.Max()), "no new item gets the guid of an elf");
            Assert.That(Monster.Monsters.Select(elf => elf.GUID), Is.EquivalentTo(guids));
            var again = Monster.Monsters.Find(elf => elf.GUID == guids[0])!;
            Assert.That(
                (again.FirstName, again.m_workCapacityLeft, OwnedMonsterManager.GetOwnedMonstersCount()),
                Is.EqualTo(("\"Bo\"", 3, 2))
            );
            Assert.That(again.HasLabel, Is.False, "only a selected elf shows its name");
        }
    }

    [Test]
    public void AParcelStandsForAnElfThatOnlyANewerGameKnows()
    {
        SaveHost.Open();
        Camp.Open();
        var elf = Camp.Put(Camp.Elf, 1, 1);
        Garden.Run(0.5f);
        var record = elf.GetSaveDataObject();
        elf.DestroySilently();
        record.m_templateName = "Zuvivi_Newer_Root";
        OwnedMonsterManager.GetSaveData().OwnedMonsters[record.m_guid] = record;

        for (int restart = 0; restart < 2; restart++)
        {
            Restart();
            var parcel = DrawnObject.GuidMap[record.m_guid]!;
            Assert.That((parcel.IsTemporary, parcel.GetTemplateName), Is.EqualTo((true, "Zuvivi_Newer_Root")));
            Assert.That(DrawnObject.GetSaveList(), Does.Not.Contain(parcel), "the elf would come twice in the newer game");
            parcel.TrySell(disableConfirm: true, ignoreSellable: true);
            Garden.Run(1);
        }
        Assert.That(OwnedMonsterManager.GetSaveData().OwnedMonsters[record.m_guid]?.m_templateName, Is.EqualTo("Zuvivi_Newer_Root"));
    }

    [Test]
    public void AnElfThatAnOlderGameUnpackedComesOnce()
    {
        SaveHost.Open();
        Camp.Open();
        var kinds = MatchObjectDefinition.Definitions;
        var breed = kinds[Camp.Elf]!;
        kinds.Remove(Camp.Elf);
        DrawnObject.AddItemToFreeCell(Camp.Elf, "ParticleRoot_SpawnLife", showTip: false, allowLootOrb: false, followTarget: false);
        Garden.Run(0.5f);
        kinds[Camp.Elf] = breed;
        for (int restart = 0; restart < 2; restart++)
        {
            Restart();
            Assert.That(Monster.Monsters, Has.Count.EqualTo(1));
        }
    }

    private static void Restart()
    {
        OwnedMonsterManager.UpdateAllOwnedMonsterDataFromCurrentLevel();
        QVSaveLoad.SaveMonsters(OwnedMonsterManager.GetSaveData());
        QVSaveLoad.SaveLevelData(Game.CurrentLevel!.GetSaveDataObject()!, Level.LevelHomeID);
        Monster.Monster_SceneChangeCleanup();
        DrawnObject.SceneChangeCleanup();
        DrawnObject.s_guidCounter = 1;
        OwnedMonsterManager.Init(QVSaveLoad.LoadMonsters());
        Camp.Open();
        Garden.Run(0.5f);
    }

    [Test]
    public void ACalledElfIsAwayUntilItIsSentBack()
    {
        Camp.Open();
        var elf = Camp.Put(Camp.Elf, 1, 1);
        Garden.Run(0.2f);
        elf.m_currentLevelID = "Level_1_1";
        OwnedMonsterManager.UpdateMonsterData(elf);
        Assert.That(OwnedMonsterManager.GetMonstersWithCurrentLevel(Level.LevelHomeID), Is.Empty);
        Assert.That(
            OwnedMonsterManager.GetMonsterOfTypeFromHomeArea(MonsterTypeID.RANDOM, allowMonstersThatAreCarryingSomething: true),
            Is.Null,
            "nobody is called twice"
        );
        OwnedMonsterManager.GuidChanged(elf.GUID, 777);
        Assert.That(OwnedMonsterManager.GetSaveData().OwnedMonsters.Keys, Is.EqualTo(new[] { 777ul }), "a record follows its elf's guid");
        OwnedMonsterManager.GuidChanged(777, elf.GUID);
        OwnedMonsterManager.UnSummon(elf);
        Garden.Run(6);
        Assert.That((Monster.NumMonsters, OwnedMonsterManager.GetMonstersWithCurrentLevel(Level.LevelHomeID).Count), Is.EqualTo((0, 1)));
    }

    [TestCase("Bo", "\"Bo\"")]
    [TestCase("\u201EBo\u201C", "\u201EBo\u201C")]
    [TestCase("", "")]
    [TestCase("\"", "\"\"")]
    public void NamesAreShownInQuotationMarks(string typed, string kept) =>
        Assert.That(Modal_SetZuviviName.InQuotes(typed), Is.EqualTo(kept));

    [Test]
    public void CreatureRowsBecomeCreatures()
    {
        Camp.Open();
        var kind = (MonsterDefinition)MatchObjectDefinition.GetDefinition(Camp.Elf)!;
        Assert.That(
            (kind.WalkSpeed, kind.FastSpeed, kind.BuildSpeedMultiplier, kind.RequiresCellPlacement, kind.Type),
            Is.EqualTo((1.5f, 3f, 1f, false, MatchObjectDefinitionTypeID.Monster))
        );
        Assert.That(kind.InfoPanelHeadlineText, Does.StartWith(kind.Name).And.Not.EndWith(" "));
    }
}
