/*
 * Sends sample records through each way of saving and checks what comes back: the sync object's
 * JSON, the binary form, the compact message and the save stream. Where a form should keep
 * everything, the exported text of both records is compared through TextOf; where it keeps less,
 * the tests name the members that must survive. Further tests cover guids beyond 32 bits, the
 * names of sync keys, and the move of a camp onto a larger map. The samples come from Samples,
 * whose item definitions are registered before each test.
 */
namespace Zuvivi.Tests.Persistence;

/// <summary>Every save record in each of its forms, and what older games wrote.</summary>
public class RecordTests : GameTest
{
    /// <summary>
    /// The samples refer to items by template name, so the names must be in the definition tables
    /// before a record is written or read.
    /// </summary>
    [SetUp]
    public void AddDefinitions() => Samples.AddDefinitions();

    // Two records are equal when their sync objects are: those hold everything.
    private static readonly Func<IBinarySerialization>[] files =
    [
        () => Samples.Camp(20, 6),
        () =>
            new SaveData_LevelStats
            {
                m_timesWon = 1,
                m_timesLost = 2,
                m_maxStarsAchieved = 3,
                m_highScore = 4,
                m_bestTime = 5.5f,
                m_timesWonSinceLastReward = 6,
                m_numProgressRewardsCollected = 7,
                m_timesExitedWithoutEnd = 8,
                m_isDeleteData = true,
            },
        () =>
            new SaveData_HomeStats
            {
                m_zuviviPower = 1,
                m_unhealedLand = 2,
                m_healedLand = 3,
                m_fogTilesLeft = 4,
                m_runningScore = 5,
                m_runningScore_Generation = 6,
                m_bestZuvivi1 = "a",
                m_bestZuvivi2 = "b",
                m_bestZuvivi3 = "c",
                m_starsEarned = 7,
                m_homeSleepDiscount = 8,
                m_bestHomeId = "d",
            },
        () => Monsters(""),
        () => new SaveData_BringHome { m_drawnObjectsData = [Samples.FullItem(1), Samples.PlainItem(4, 3)], BringLevelID = "Level_1_1" },
        () => new SaveData_BringEventLevel { m_drawnObjectsData = [Samples.FullItem(1)] },
        () => new LocalData { jsonData = "{\"mainSetting\":{}}" },
    ];

    /// <summary>
    /// The keys go in as 9 and then 8, so a reader that sorted them would fail the order check in
    /// CreaturesOfOneHomeTravelWithIt. Item 8 has depth 0 and holds no further items.
    /// </summary>
    private static SaveData_OwnedMonsters Monsters(string levelId)
    {
        var monsters = new SaveData_OwnedMonsters(levelId);
        monsters.OwnedMonsters.Add(9, Samples.FullItem(9));
        monsters.OwnedMonsters.Add(8, Samples.FullItem(8, 0));
        return monsters;
    }

    /// <summary>
    /// Compares by content, since two separate record objects needn't be equal by themselves. The
    /// cast requires the record to be an ISyncObject as well as an IBinarySerialization.
    /// </summary>
    private static string TextOf(object record) => ((ISyncObject)record).Export().WriteToJson();

    [Test]
    public void RecordsComeBackFromTheDatabaseAndFromFiles()
    {
        foreach (var make in files)
        {
            var record = make();
            // Taken before anything else is done with the record, so both copies are measured
            // against the same text.
            string text = TextOf(record);
            // Creating the copies by type requires a public parameterless constructor on each
            // record in the list.
            var synced = (ISyncObject)Activator.CreateInstance(record.GetType())!;
            synced.Import(new QVSyncObject(text));
            Assert.That(TextOf(synced), Is.EqualTo(text), record.GetType().Name);

            var read = (IBinarySerialization)Activator.CreateInstance(record.GetType())!;
            var reader = new QVBinaryReader(QVSaveLoad.Serialize(record)!);
            read.Read(reader);
            Assert.That(TextOf(read), Is.EqualTo(text), record.GetType().Name);
            // Leftover bytes would mean that Read skipped something that was written, even if the
            // texts agree.
            Assert.That(reader.BytesLeft, Is.Zero, record.GetType().Name);
        }
    }

    [Test]
    public void ACompactStreamKeepsWhatItCarries()
    {
        var level = Samples.Camp(20, 6);
        // Kept to show that GetMessage doesn't change the record while shortening it.
        string before = TextOf(level);
        var read = SaveData_Level.Parse(Json.ReadDict(Json.Write(level.GetMessage())))!;

        Assert.That(TextOf(level), Is.EqualTo(before), "writing leaves the record as it is");
        Assert.That((read.m_currentPoints, read.m_points_Generation, read.m_mapVersion, read.curLeafPoints), Is.EqualTo((123, 1, 4, 17)));
        Assert.That(TextOf(read.m_boardData!.m_fogMapData!), Is.EqualTo(TextOf(level.m_boardData!.m_fogMapData!)), "also groups above 255");
        Assert.That(
            read.m_boardData.m_cellsData!.ConvertAll(cell => cell.GUID),
            Is.EqualTo(level.m_boardData.m_cellsData!.ConvertAll(cell => cell.GUID))
        );
        // Cells 1 and 2 are the ones that Camp gives a death component and a keyhole.
        Assert.That(read.m_boardData.m_cellsData[1].m_deathSaveData!.m_HP_Target, Is.EqualTo(40));
        Assert.That(read.m_boardData.m_cellsData[2].m_keyedFogGroupIdName, Is.EqualTo("Key_A"));
        Assert.That(read.m_drawnObjectsData!, Has.Count.EqualTo(20));
        Assert.That(TextOf(read.m_goals![0]), Is.EqualTo(TextOf(level.m_goals![0])));
        // The sample's camera has size 6, so this value shows that the compact form doesn't bring
        // the written size back.
        Assert.That(read.m_cameraData!.m_orthographicSize, Is.EqualTo(8.104266f));

        // Item 0 is the full one, with guid 1,000,000. The plain items follow it.
        var item = read.m_drawnObjectsData[0];
        Assert.That(
            (item.m_guid, item.m_templateName, item.m_position, item.m_tapsLeft, item.m_harvestChargesLeft),
            Is.EqualTo((1_000_000ul, Samples.Elf, new Vector3(1.5f, 2.25f, 2.25f), 2, 3))
        );
        Assert.That(item.m_customLootData!.m_lootTemplateNames, Is.EqualTo(new[] { Samples.Flower, Samples.Flower }));
        // This name belongs to the item nested in the loot, so it checks one level of nesting and
        // letters outside ASCII together.
        Assert.That(item.m_customLootData.m_instanceLoot![0].m_monsterData!.m_name, Is.EqualTo("Ñuñu"));
        // The largest ulong fits neither a signed 64-bit integer nor, exactly, a double, so a
        // detour through either would show here.
        Assert.That(item.m_monsterHomeComponent!.m_sleeperGuids, Is.EqualTo(new ulong[] { ulong.MaxValue, 2 }));
    }

    [Test]
    public void AnItemsJsonKeepsWhatItCarries()
    {
        var item = Samples.FullItem(5);
        var read = SaveData_DrawnObject.Parse(Json.Write(item.GetMessage()))!;

        Assert.That(
            (read.m_guid, read.m_templateName, read.m_position, read.m_widthInTiles, read.m_heightInTiles, read.m_nextTapRechargeTime),
            Is.EqualTo((5ul, Samples.Elf, new Vector3(1.5f, 2.25f, 2.25f), 2, 3, 1_900_000_001L))
        );
        Assert.That((read.m_alarmBonusId, read.m_alarmBonusStartingTime), Is.EqualTo(("Alarm_1", 638_000_000_000_000_000L)));
        // The sample's 12.345 comes back with two decimals, and rounding either way is accepted.
        Assert.That(read.m_constructibleData!.m_timeLeft!.m_timeLeft, Is.EqualTo(12.35f).Or.EqualTo(12.34f));
        Assert.That(TextOf(read.m_monsterHomeComponent!), Is.EqualTo(TextOf(item.m_monsterHomeComponent!)));
        Assert.That(read.m_customLootData!.m_instanceLoot, Has.Count.EqualTo(1));
        // An item whose JSON has no width counts as one tile wide.
        Assert.That(SaveData_DrawnObject.Parse("""{"guid":"1","name":"Dreamflower_1"}""")!.m_widthInTiles, Is.EqualTo(1));
    }

    [Test]
    public void CreaturesOfOneHomeTravelWithIt()
    {
        // The sample creatures have Level_Home as their home and Level_1_1 as their current level.
        // The first stream must bring both back, while the one for Level_2_1 comes to just five
        // bytes.
        string stream = QVSaveLoad.GetSaveStream(Monsters("Level_Home"))!;
        var read = new SaveData_OwnedMonsters("Level_Home");
        QVSaveLoad.InitFromStream(read, stream);
        Assert.That(read.OwnedMonsters.Keys, Is.EqualTo(new ulong[] { 9, 8 }));
        Assert.That(read.OwnedMonsters[9]!.m_monsterData!.IsAtHome);
        Assert.That(QVSaveLoad.GetSaveStream(Monsters("Level_2_1")), Is.EqualTo(Convert.ToBase64String([1, 0, 0, 0, 0])));
    }

    [Test]
    public void ItemsWithTheSameLowGuidBitsDontReplaceEachOther()
    {
        var home = new SaveData_BringHome { m_drawnObjectsData = [Samples.PlainItem(6, 3), Samples.PlainItem(6, 3)] };
        // PlainItem(6, 3) has guid 7. Adding 2 to the power of 32 gives 4294967303, whose low 32
        // bits are 7 again, so a key cut to 32 bits would merge the two items.
        home.m_drawnObjectsData[1].m_guid += 1ul << 32;
        Assert.That(
            new SaveData_BringHome(home.Export()).m_drawnObjectsData!.ConvertAll(item => item.m_guid),
            Is.EqualTo(new ulong[] { 7, (1ul << 32) + 7 })
        );
    }

    /// <summary>
    /// Key 0 has a name of its own; 14 and a key that is already a word come back as given.
    /// </summary>
    [TestCase("0", "CurrentPoints")]
    [TestCase("14", "14")]
    [TestCase("DrawnObjects", "DrawnObjects")]
    public void KeysHaveNames(string key, string name) => Assert.That(new SyncData_Level().GetKeyString(key), Is.EqualTo(name));

    [Test]
    public void ACampOfTheFirstHomeMapMovesOntoTheNewOne()
    {
        var camp = Samples.Camp(2, 45);
        // Camp makes a square fog map, so it is replaced by one of 36 by 45. The two groups are
        // placed so that one lands inside the new map and the other outside.
        camp.m_boardData!.m_fogMapData!.m_fogGroupIDMap = [.. Enumerable.Range(0, 36).Select(_ => new FogGroupID[45])];
        (camp.m_boardData.m_fogMapData.m_fogGroupIDMap[0][2], camp.m_boardData.m_fogMapData.m_fogGroupIDMap[5][1]) = (
            FogGroupID.A,
            FogGroupID.B
        );
        var place = camp.m_drawnObjectsData![1].m_position;
        // The target size is static state, so it has to be set before the check runs.
        GameUtil.mapDataSize = new QVIndex(60, 50);
        OwnedMonsterManager.Init(null);

        camp.CheckToOffsetSaveDataWhenMapChange();
        // The second call must change nothing. A repeated shift would put the first cell at (26,
        // -4) instead of (13, -2).
        camp.CheckToOffsetSaveDataWhenMapChange();

        // Fetched after the move, because an array of 36 rows can't grow to 60 and the old one
        // would still show the old size.
        var fog = camp.m_boardData.m_fogMapData.m_fogGroupIDMap!;
        Assert.That((fog.Length, fog[0].Length, fog[13][0]), Is.EqualTo((60, 50, FogGroupID.A)));
        // The shift is 13 in x and -2 in y. Group A goes from [0][2] to [13][0], while B would go
        // from [5][1] to [18][-1] and is lost.
        Assert.That(fog.SelectMany(row => row).Count(group => group != FogGroupID.NONE), Is.EqualTo(1), "what lands outside is dropped");
        // Cells, unlike fog, are kept with a negative index: (0, 0) becomes (13, -2).
        Assert.That((camp.m_boardData.m_cellsData![0].m_xIndex, camp.m_boardData.m_cellsData[0].m_yIndex), Is.EqualTo((13, -2)));
        var moved = camp.m_drawnObjectsData[1].m_position - place;
        Assert.That((moved.X, moved.Y, moved.Z), Is.EqualTo((16.62689f, 2.179322f, 0f)).Within(0.0001f));
    }
}
