namespace Zuvivi.Tests.Seasonal;

// What must outlast a change of season, a lesson, a level and an update.
public sealed partial class SeasonLandTests
{
    [Test]
    public void AChangeOfSeasonKeepsChestsAndUnfinishedBuildingsWhereverTheyAre()
    {
        Start(2027, 2);
        game.Run("leaves 30; place Maple_Winter_Chest_2; place Maple_Winter_4 3; wait 2; merge 3; wait 3; close; wait 1");
        var igloo = Items("Maple_Winter_5").Single();
        igloo.leafConstructible!.InitBuildingState();
        LootOrb.CreateFromInstance(igloo);
        igloo.DestroyDrawnObject(DeathReasonID.Replaced);
        game.Run("place Maple_Winter_3 3; wait 2; merge 3; wait 3; close; wait 1");
        Reward(1);
        game.Run("wait 2; close; level Level_1_2; wait 2; close");
        Reward(3);
        game.Run("wait 1");
        Restart(TimeSpan.FromDays(25));
        game.Run("finish 1; wait 3; close; wait 1");
        Assert.That(
            (Activity.CurActivityType, FogMap.GetLeafActivityFogArea(FogGroupID.MF1)!.TextObjectToggler!.GetText()),
            Is.EqualTo((LeafActivityType.Spring, "30 / 44"))
        );
        Reward(4);
        game.Run("wait 2; close");
        Restart();

        var orbs = DrawnObject
            .GetAllDrawnObjects()
            .Where(static orb => orb is { IsLoot: true, IsIcon: false, HasCustomLoot: true })
            .Select(static orb => orb.CustomLootBundle)
            .ToList();
        Assert.That(
            orbs.SelectMany(static loot => loot.GetAllListTemplateNames()).Where(static name => name.Contains("Maple")),
            Is.EquivalentTo(["Maple_Winter_5", "Maple_Winter_Chest_1", "Maple_Winter_Chest_3", "Maple_Spring_Chest_4"])
        );
        Assert.That(
            (Items("Maple_Winter_Chest_2").Count, Items("Maple_Winter_4").Single().leafConstructible!.needActivate),
            Is.EqualTo((1, true))
        );
        igloo = DrawnObject.LoadFromSave_Entity(
            orbs.SelectMany(static loot => loot.InstanceLoot).Single(static item => item.m_templateName == "Maple_Winter_5"),
            true
        )!;
        Assert.That(igloo.leafConstructible, Is.Not.Null);
        game.Until(() => igloo.leafConstructible is null);
        Assert.That(Items(Ball + 5), Is.Empty, "it is finished out of its season");

        static void Reward(int tier) => GameRewardHelper.GrantAtHome([new GiftReward($"MapleChest_{tier}", 1)], GameRewardHelper.Tip_Event);
    }

    [Test]
    public void ALessonCostsNoBallAndTheActivityReturnsAfterIt()
    {
        Start(2027, 10);
        game.Run("place Maple_Autumn_2 3; wait 2; merge 3; wait 3; close; wait 1");
        Items("Maple_Autumn_3").Single().leafConstructible!.InitBuildingState();
        game.Run("lesson Tip_HomeLevelGoal; wait 1");
        Assert.That(Activity.UpdateActivityType(), Is.EqualTo(LeafActivityType.NONE));
        var building = Items("Maple_Autumn_3").Single().leafConstructible!;
        game.Until(() => building.constructRemainsSeconds <= 0);
        game.Run("wait 1");
        Assert.That(UI_TutorManager.Instance.IsTutoring(), Is.True);
        game.Run("lessons end; wait 2");
        Assert.That((Items(Ball + 3).Count, Button.Active), Is.EqualTo((1, true)));
    }

    [Test]
    public void ASaveFromBeforeTheSeasonLandGetsItsAreas()
    {
        Start(2027, 10);
        Game.SaveCampData();
        var record = Game.CurrentLevel!.GetSaveDataObject()!;
        var fog = record.m_boardData!.m_fogMapData!;
        fog.m_fogGroupIDMap =
        [
            .. fog.m_fogGroupIDMap!.Select(static column =>
                Array.ConvertAll(column, static group => FogMap.IsLeafActivity(group) ? FogGroupID.NONE : group)
            ),
        ];
        record.m_boardData.m_cellsData!.RemoveAll(static cell => cell.m_yIndex >= 46 && cell.m_xIndex <= 30);
        QVSaveLoad.SaveLevelData(record, Level.LevelHomeID);
        Restart();
        var map = Board.Instance!.m_fogMap!;
        Assert.That(
            (FogMap.LeafActivityCurFogGroupIDList.Count, map.FoggedAt(30, 48), map.IsExistFogArea(FogGroupID.B), Button.Active),
            Is.EqualTo((70, true, false, true))
        );
    }

    [Test]
    public void ASmallBuildingIsFinishedForNothingAndItsBallLeadsTheCameraToTheFullArea()
    {
        Start(2027, 10);
        game.Run("leaves 37; place Maple_Autumn_2 3; wait 2; merge 3; wait 3; close; wait 1");
        ClickInWorld<Component_LeafBuildingTip>("Free");
        game.Run("wait 2; close; wait 1");
        Assert.That(Items("Maple_Autumn_3").Single().leafConstructible, Is.Null);
        var area = FogMap.GetLeafActivityFogArea(FogGroupID.MF1)!;
        Tap(Items(Ball + 3).Single());
        Assert.That(Points, Is.EqualTo(37), "the ball still flies");
        game.Until(() => area.m_fogGoal!.isFull);
        game.Run("wait 1");
        Assert.That(Camera.Main!.View.Contains(area.m_drawnObject!.Position2D), Is.True);

        var control = UIPoolManager.Instance!.Spawn("MapleLeaf_Conversion", UIManager.GetUIParent(UILayer.Normal))!;
        control.Get<Component_MapleConversion>()!.UpdateIcon(Items("Maple_Autumn_3").Single());
        int coins = Items("Magic_Coin_1_Root").Count;
        game.Run("close; wait 1");
        game.Click(control);
        Assert.That((Items("Maple_Autumn_3").Count, Items("Magic_Coin_1_Root").Count - coins, control.Exists()), Is.EqualTo((0, 1, false)));
    }

    [Test]
    public void TheLandPanelLeadsToTheMergeChallengeWhichPaysTheSeasonsChests()
    {
        Start(2027, 1);
        game.Run("clock 2027-01-28T10:00; place Zuvivi_Ice_9_Root 2; wait 8; challenge-score 25");
        for (int i = 0; i < 8; i++)
            game.Run("close; wait 2");
        TapAt(LeafTreeKeeper.Instance!.Position + new Vector3(0, 1.4f, 0));
        game.Click(game.Panel<UIPanel_MapleLeaf_LandInfo>().Object.Find("Container/Window/Challenge"));
        game.Panel<UIPanel_MergeChallenge_Main>();
        Assert.That(
            ((int[])[1, 5, 8]).Select(static phase => MergeChallengeManager.Instance.GetRewardByPhase(phase, false)!.Single().name),
            Is.EqualTo(["Maple_Winter_Chest_1", "Maple_Winter_Chest_2", "Maple_Winter_Chest_3"])
        );
        Assert.That(
            RisingOnTheChartsManager.Instance.GetRankReward(RankType.MergeChallenge, 1)!.Select(static goods => goods.goodsName),
            Has.Member("Maple_Winter_Chest_2")
        );
        game = game.Restart(TimeSpan.FromDays(55));
        game.Panel<Component_ModalDialog2ButtonPlain>().MainButtonPressed();
        game.Run("wait 8");
        Assert.That(
            RisingOnTheChartsManager.Instance.GetRankReward(RankType.MergeChallenge, 1)!.Select(static goods => goods.goodsName),
            Has.Member("Maple_Spring_Chest_2")
        );
        Restart();
        Assert.That(
            MailUtil.GetEmails().SelectMany(static mail => mail.gift).Select(static gift => gift.name),
            Has.Member("Maple_Spring_Chest_1")
        );
    }
}
