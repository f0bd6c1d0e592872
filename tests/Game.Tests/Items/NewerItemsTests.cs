using Zuvivi.Tests.App;

namespace Zuvivi.Tests.Items;

/// <summary>What only a newer game knows goes through an older one.</summary>
public sealed class NewerItemsTests : SavedGameTest
{
    [Test]
    public void ALargeItemKeepsItsCells()
    {
        using var newer = new RunningGame(Folder).StartUp();
        var place = Board
            .Instance!.LivingCells.Select(static cell => new MetaCell(cell.m_xIndex, cell.m_yIndex, 2, 2))
            .First(static block => !block.DeadOrFog)
            .Center;
        var camp = Game.CurrentLevel!.GetSaveDataObject()!;
        var house = camp.m_drawnObjectsData!.First(static item => item.m_requiresCellPlacement);
        (house.m_templateName, house.m_widthInTiles, house.m_heightInTiles) = ("Kite_House", 2, 2);
        house.m_position = new Vector3(place, place.Y);
        camp.m_drawnObjectsData = [house];
        QVSaveLoad.SaveLevelData(camp, Level.LevelHomeID);
        using var older = newer.Restart(kill: true);
        house = Game.CurrentLevel!.GetSaveDataObject()!.m_drawnObjectsData!.Single(static item => item.m_templateName == "Kite_House");
        Assert.That(house.m_position.AsVector2(), Is.EqualTo(place));
    }

    /// <summary>An orb may hold only the name of a large item. What the older game takes out lies on one cell, maybe beside the fog.</summary>
    [Test]
    public void WhatHasGrownDoesNotGetUnderTheFog([Values] bool isAnchorFogged)
    {
        using var older = new RunningGame(Folder).StartUp();
        var place = Board
            .Instance!.LivingCells.First(cell =>
                Board.Instance!.GetMetaCell_CenteredOn(cell.Center.X, cell.Center.Y, 2, 2) is { Occupied: false } block
                && block.HasAnyFog()
                && block.Anchor!.Fogged == isAnchorFogged
            )
            .Center;
        var camp = Game.CurrentLevel!.GetSaveDataObject()!;
        var house = DrawnObject.Create_SaveData(MatchObjectDefinition.GetDefinition("MonsterHouse_1")!)!;
        (house.m_exists_position, house.m_position) = (true, new Vector3(place, place.Y));
        camp.m_drawnObjectsData = [house];
        QVSaveLoad.SaveLevelData(camp, Level.LevelHomeID);
        using var newer = older.Restart(kill: true);
        newer.Host.Frames(10);
        var orb = DrawnObject.GetSaveList().Single(static item => item.IsLoot);
        Assert.That(orb.CustomLootBundle.GetAllListTemplateNames(), Is.EqualTo(["MonsterHouse_1"]));
        CameraManager.Instance!.CenterAt(orb.X, orb.Y);
        newer.Host.Frames(30);
        newer.Host.Hand.Tap(orb.DrawnCenter);
        newer.Until(() => DrawnObject.GetSaveList().Exists(static item => item.GetTemplateName == "MonsterHouse_1"));
    }

    [Test]
    public void AFullBoardLeavesItInItsOrb()
    {
        using var game = new RunningGame(Folder).StartUp();
        game.Run("place Mushroom_1 40; wait 1");
        var house = new SaveData_DrawnObject
        {
            m_templateName = "Kite_House",
            m_widthInTiles = 2,
            m_heightInTiles = 2,
        };
        foreach (var orb in new[] { LootOrb.Create(["Kite_1"])!, LootOrb.Create([house])! })
            Assert.That(orb.CustomLootBundle.TryDrop_CheckFreeCells(), Is.Null);
    }
}
