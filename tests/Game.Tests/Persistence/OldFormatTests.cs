/*
 * Reads hand-written bytes of old formats and compares chosen members with the values they must
 * have. Row and Stream turn a name, a hex text and a selector into an entry of samples: Row reads
 * through the constructor that takes a QVBinaryReader, Stream through ReadStream, and both demand
 * that no byte is left. EachIsReadAsItWasMeant runs them all. The last two tests go the other way:
 * they damage a level written by the present code and expect null and, where the reading breaks
 * off, a report in the log.
 */
namespace Zuvivi.Tests.Persistence;

/// <summary>
/// What older games wrote: one sample for each format from which on something else is read. The samples were written by
/// hand from the formats; they stay as they are, whatever the records do later.
/// </summary>
public class OldFormatTests : GameTest
{
    // The pieces of the samples.
    private const string F1 = "01000000";
    /// <summary>
    /// These are 32-bit integers with the low byte first, two hex digits to a byte. Their role
    /// depends on the place: at the start of a record they are the number of its format, and after
    /// that a count or a plain value.
    /// </summary>
    private const string F2 = "02000000";
    private const string F3 = "03000000";
    private const string F4 = "04000000";
    private const string F5 = "05000000";
    private const string F6 = "06000000";
    private const string F7 = "07000000";
    private const string F8 = "08000000";
    private const string F9 = "09000000";
    /// <summary>
    /// A flag of one byte. In front of an optional part it says that the part is absent, and then
    /// nothing of that part follows.
    /// </summary>
    private const string No = "00";
    private const string Yes = "01";
    private const string Zero = "00000000";
    /// <summary>
    /// A text of one letter: its length 1, and then 41, the code of A.
    /// </summary>
    private const string A = "0141";
    /// <summary>
    /// The float 0.5, which is 3F000000 in hex, with the low byte first. It is exact in binary, so
    /// the samples can compare it without a tolerance.
    /// </summary>
    private const string AHalf = "0000003F";
    /// <summary>
    /// A list in the form of QVBinaryWriter: a zero byte, the count 2 and the texts.
    /// </summary>
    private const string Texts = "00" + F2 + A + A;

    // Guid 7, id "A", no position, taps, timer, cost, harvest, death timer, construction, loot, spawns, label, creature.
    private const string ItemHead = "0700000000000000" + A + "00000000000000000000";

    // No spawn point, half a hit point, no strength, no home, carried.
    private const string ItemMiddle = No + AHalf + No + No + Yes;

    // An item of the first format, one cell, and a fog map of one cell.
    private const string Item = F1 + ItemHead + No + No + ItemMiddle;
    /// <summary>
    /// The third to the sixth piece are the same bytes as in the sample "cell 1": format 1, column
    /// 3, row 4 and no keyhole. The fog map closes the board.
    /// </summary>
    private const string Board = F1 + F1 + F1 + F3 + F4 + No + FogMap;
    /// <summary>
    /// Ends in a list with one text: a zero byte, the count 1 and "A0" with its length 2. The
    /// sample "level 1" expects it back as FogGroupID.A0.
    /// </summary>
    private const string FogMap = F1 + F1 + F1 + "00" + F1 + "024130";

    // Points 9, the board, one item.
    private const string LevelBody = F9 + Board + F1 + Item;
    /// <summary>
    /// Behind the format number come four floats: 0, 0.5, 0 and 0.5. The second is the Y of the
    /// position, which "level 2" checks.
    /// </summary>
    private const string CameraPart = F1 + Zero + AHalf + Zero + AHalf;
    /// <summary>
    /// The same bytes as the sample "goal 1": a goal inside a level has the form it has by itself.
    /// </summary>
    private const string GoalPart = F1 + A + F5 + Yes;
    /// <summary>
    /// Half is left on this timer. "level 3" has no timer in its bytes and expects 1, so the 0.5 in
    /// "level 4" proves that the part was read.
    /// </summary>
    private const string TimerPart = F1 + AHalf + AHalf + No;

    /// <summary>
    /// Each entry holds the name with the bytes, the reader and the expected value. The selectors
    /// pick what a format adds and what must be filled in where it is missing: "level 5" reads map
    /// version 7 from its second number, while "level 1" has none and expects -1. Some bytes belong
    /// to nothing that is kept: in "level statistics 2" the two texts and the 9 have to be read
    /// past, or the 5 and the 6 behind them would land in the wrong members.
    /// </summary>
    private static readonly (string Name, Func<byte[], object> Read, object Expected)[] samples =
    [
        Row(
            "goal 1",
            F1 + A + F5 + Yes,
            (SaveData_Goal r) => (r.m_localID, r.m_timesDoneSoFar, r.m_completed, r.m_everViewed, r.m_isFull),
            ("A", 5, true, false, false)
        ),
        Row("goal 2", F2 + A + F5 + Yes + Yes, (SaveData_Goal r) => (r.m_everViewed, r.m_isFull), (true, false)),
        Row("cell 1", F1 + F3 + F4 + No, (SaveData_Cell r) => (r.m_xIndex, r.m_yIndex, r.m_isKeyhole), (3, 4, false)),
        Row("level statistics 0", Zero, (SaveData_LevelStats r) => (r.m_timesWon, r.m_timesExitedWithoutEnd), (0, 1)),
        Row(
            "level statistics 1",
            F1 + F1 + F2 + F3 + F4 + AHalf + Texts + F9,
            (SaveData_LevelStats r) => (r.m_highScore, r.m_timesWonSinceLastReward, r.m_timesExitedWithoutEnd),
            (4, 0, 1)
        ),
        Row(
            "level statistics 2",
            F2 + F1 + F2 + F3 + F4 + AHalf + Texts + F9 + F5 + F6,
            (SaveData_LevelStats r) => (r.m_timesWonSinceLastReward, r.m_numProgressRewardsCollected),
            (5, 6)
        ),
        Row(
            "level statistics 3",
            F3 + F1 + F2 + F3 + F4 + AHalf + F5 + F6,
            (SaveData_LevelStats r) => (r.m_numProgressRewardsCollected, r.m_timesExitedWithoutEnd),
            (6, 1)
        ),
        Row(
            "level statistics 4",
            F4 + F1 + F2 + F3 + F4 + AHalf + F5 + F6 + F7,
            (SaveData_LevelStats r) => (r.m_timesExitedWithoutEnd, r.m_isDeleteData),
            (7, false)
        ),
        Row(
            "home statistics 1",
            F1 + F1 + F2 + F3 + F4 + F5 + A + A + A + F6,
            (SaveData_HomeStats r) => (r.m_starsEarned, r.m_homeSleepDiscount, r.m_bestHomeId),
            (6, 1, "MonsterHouse_1")
        ),
        Row(
            "home statistics 2",
            F2 + F1 + F2 + F3 + F4 + F5 + A + A + A + F6 + F7 + A,
            (SaveData_HomeStats r) => (r.m_homeSleepDiscount, r.m_bestHomeId, r.m_runningScore_Generation),
            (7, "A", 0)
        ),
        Row("loot 1", F1 + Texts, (SaveData_LootBundle r) => (r.m_lootTemplateNames!.Count, r.m_instanceLoot!.Count), (2, 0)),
        Row("creature 1", F1 + A + A + No + F5, (SaveData_Monster r) => (r.IsAtHome, r.m_workCapacityLeft, r.m_name), (true, 5, "")),
        Row(
            "home 1",
            F1 + F1 + "0700000000000000" + Zero + No,
            (SaveData_MonsterHome r) => (r.m_sleeperGuids![0], r.m_relaxerGuids!.Count),
            (7ul, 0)
        ),
        Row("brought home 1", F1 + F1 + Item, (SaveData_BringHome r) => (r.m_drawnObjectsData!.Count, r.BringLevelID), (1, "")),
        Row(
            "item 1",
            F1 + ItemHead + No + Yes + Texts + ItemMiddle,
            (SaveData_DrawnObject r) => (r.m_guid, r.m_hp, r.m_isBeingCarried, r.m_wasDeadWhenSaved),
            (7ul, 0.5f, true, false)
        ),
        Row("item 2", F2 + ItemHead + No + No + ItemMiddle + Yes, (SaveData_DrawnObject r) => (r.m_hp, r.m_wasDeadWhenSaved), (0.5f, true)),
        Row(
            "item 3",
            F3 + ItemHead + No + ItemMiddle + Yes,
            (SaveData_DrawnObject r) => (r.m_wasDeadWhenSaved, r.m_exists_alarmBonus),
            (true, false)
        ),
        Row(
            "item 4",
            F4 + ItemHead + No + ItemMiddle + Yes + Yes + A + "0900000000000000",
            (SaveData_DrawnObject r) => (r.m_alarmBonusId, r.m_alarmBonusStartingTime, r.m_widthInTiles),
            ("A", 9L, 0)
        ),
        Row(
            "item 5",
            F5 + ItemHead + No + ItemMiddle + Yes + No + F2 + F3 + Yes,
            (SaveData_DrawnObject r) => (r.m_widthInTiles, r.m_heightInTiles, r.m_requiresCellPlacement, r.m_isOriginalObjectInitialized),
            (2, 3, true, false)
        ),
        Row(
            "item 6",
            F6 + ItemHead + No + ItemMiddle + Yes + No + F2 + F3 + Yes + Yes,
            (SaveData_DrawnObject r) => (r.m_isOriginalObjectInitialized, r.leafConstructible),
            (true, (SaveData_LeafConstructible?)null)
        ),
        Row(
            "level 1",
            F1 + LevelBody,
            (SaveData_Level r) =>
                (
                    r.m_currentPoints,
                    r.m_boardData!.m_fogMapData!.m_fogGroupIDMap![0][0],
                    r.m_drawnObjectsData!.Count,
                    r.m_cameraData,
                    r.m_mapVersion
                ),
            (9, FogGroupID.A0, 1, (SaveData_Camera?)null, -1)
        ),
        Row("level 2", F2 + LevelBody + CameraPart, (SaveData_Level r) => (r.m_cameraData!.m_position.Y, r.m_goals!.Count), (0.5f, 0)),
        Row(
            "level 3",
            F3 + LevelBody + CameraPart + F1 + GoalPart,
            (SaveData_Level r) => (r.m_goals!.Count, r.m_playTimeData!.m_timeLeft, r.m_levelComplete, r.m_timeRemaining),
            (1, 1f, false, -1f)
        ),
        Row(
            "level 4",
            F4 + LevelBody + CameraPart + Zero + TimerPart + No + Yes,
            (SaveData_Level r) => (r.m_playTimeData!.m_timeLeft, r.m_rewardsSavedToFile),
            (0.5f, true)
        ),
        Row(
            "level 5",
            F5 + F7 + LevelBody + CameraPart + Zero + TimerPart + No + Yes,
            (SaveData_Level r) => (r.m_mapVersion, r.m_currentPoints),
            (7, 9)
        ),
        Row(
            "level 6",
            F6 + F7 + LevelBody + CameraPart + Zero + TimerPart + No + Yes + Yes,
            (SaveData_Level r) => (r.m_levelComplete, r.m_timeRemaining),
            (true, -1f)
        ),
        Row(
            "level 7",
            F7 + F7 + LevelBody + CameraPart + Zero + TimerPart + No + Yes + Yes + AHalf + F2,
            (SaveData_Level r) => (r.m_timeRemaining, r.m_numTimePurchases, r.curLeafPoints),
            (0.5f, 2, 0)
        ),
        Row(
            "level 8",
            F8 + F7 + LevelBody + CameraPart + Zero + TimerPart + No + Yes + Yes + AHalf + F2 + A + F5,
            (SaveData_Level r) => (r.m_assetMapVersion, r.curLeafPoints, r.m_points_Generation),
            ("A", 5, 0)
        ),
        Row(
            "level 9",
            F9 + F7 + LevelBody + CameraPart + Zero + TimerPart + No + Yes + Yes + AHalf + F2 + A + F5 + F3,
            (SaveData_Level r) => r.m_points_Generation,
            3
        ),
        Stream("goal stream 1", "01" + A + "0500" + Yes, (SaveData_Goal r) => (r.m_timesDoneSoFar, r.m_everViewed), (5, false)),
        Stream("cell stream 1", "01" + "B704" + No, (SaveData_Cell r) => (r.m_xIndex, r.m_yIndex), (12, 7)),
        Stream(
            "fog stream 1",
            "01" + "0102" + "00" + F2 + "C705",
            (SaveData_FogMap r) => (r.m_fogGroupIDMap![0][0], r.m_fogGroupIDMap[0][1]),
            ((FogGroupID)199, (FogGroupID)5)
        ),
        Stream("creature stream 2", "02" + A + A + F5 + A, (SaveData_Monster r) => (r.IsAtHome, r.m_name), (true, "A")),
        Stream(
            "item stream 3",
            "03" + "0700000000000000" + "0100" + "00000000000000" + Yes + No + Yes + Yes,
            (SaveData_DrawnObject r) => (r.m_templateName, r.m_wasDeadWhenSaved, r.m_widthInTiles, r.m_isOriginalObjectInitialized),
            ("A", true, 1, true)
        ),
        Stream(
            "item stream 8",
            "08" + "0700000000000000" + "0000" + "00000000000000" + Yes + No + No + Yes + Yes + Yes + AHalf + A + "0142",
            (SaveData_DrawnObject r) => (r.m_templateName, r.m_onTapCostPaid, r.m_dynamicStrength, r.m_objectLabelComponent!.m_labelText),
            ("B", true, 0.5f, "A")
        ),
        Stream(
            "item stream 9",
            "09"
                + "0700000000000000"
                + "0100"
                + "00000000000000"
                + Yes
                + No
                + No
                + Yes
                + Yes
                + No
                + Zero
                + "0000"
                + Yes
                + "38000000"
                + No
                + F5
                + F2
                + "0900000000000000",
            (SaveData_DrawnObject r) =>
                (
                    r.m_templateName,
                    r.leafConstructible!.startConstructServerTime,
                    r.leafConstructible.watchVideoTimes,
                    r.m_nextTapRechargeTime
                ),
            ("A", 5, 2, 9L)
        ),
    ];

    /// <summary>
    /// Name and bytes share one string, which the test splits at the bar, so a name must not
    /// contain a bar itself. TSeen ties the expected value to the type the selector returns: a
    /// number of the wrong width fails to compile or is converted, and doesn't end in a comparison
    /// of unlike boxed values.
    /// </summary>
    private static (string, Func<byte[], object>, object) Row<T, TSeen>(string name, string bytes, Func<T, TSeen> see, TSeen expected)
        where T : class => (name + "|" + bytes, data => see(Read<T>(new QVBinaryReader(data)))!, expected!);

    /// <summary>
    /// In this form the format number takes one byte and values are packed tighter. The cell's B704
    /// is 1207 with the low byte first, read as column 12 and row 7; in the fog stream C7 and 05
    /// are one group each, 199 and 5. An item names its template by a code of two bytes: 0100 is
    /// code 1, which stands for A, while "item stream 8" has code 0 and gets B from the text at its
    /// end.
    /// </summary>
    private static (string, Func<byte[], object>, object) Stream<T, TSeen>(string name, string bytes, Func<T, TSeen> see, TSeen expected)
        where T : IMMKVByteStream, new() =>
        (
            name + "|" + bytes,
            data =>
            {
                var record = new T();
                using var reader = new QVBinaryReader(data);
                record.ReadStream(reader);
                // An old format that is read one member short would often still give the chosen
                // values; the bytes left over give it away.
                Assert.That(reader.BytesLeft, Is.Zero);
                return see(record)!;
            },
            expected!
        );

    private static T Read<T>(QVBinaryReader reader)
    {
        // Picks the public constructor that takes a reader. An exception thrown in it arrives
        // wrapped in a TargetInvocationException.
        var record = (T)Activator.CreateInstance(typeof(T), reader)!;
        Assert.That(reader.BytesLeft, Is.Zero);
        return record;
    }

    [Test]
    public void EachIsReadAsItWasMeant()
    {
        // The streams hold code 1 and expect the name A, so the definition and the table from code
        // to name must both be filled before any sample is read.
        MatchObjectDefinition.Definitions.Add("A", new MatchObjectDefinition { TemplateName = "A", Code = 1 });
        MatchObjectDefinition.ObjCodeDict.Add(1, "A");
        // The samples run in one test, and the first that fails ends the loop; the message carries
        // its name, without the bytes.
        foreach (var (name, read, expected) in samples)
        {
            string[] parts = name.Split('|');
            Assert.That(read(Convert.FromHexString(parts[1])), Is.EqualTo(expected), parts[0]);
        }
    }

    /// <summary>
    /// The number is added to the length of the bytes. With 1, the level itself can be read to its
    /// end and is rejected for the byte behind it, so no read error is expected. The negative ones
    /// cut the level off, at its very end or further back among the items.
    /// </summary>
    [TestCase(1, "", TestName = "something follows, as from a newer game")]
    [TestCase(-9, "[SaveData_Level] Read error!", TestName = "cut off at the end")]
    [TestCase(-2000, "[SaveData_Level] Read error!", TestName = "cut off in the items")]
    public void ADamagedLevelIsRejected(int more, string report)
    {
        // The camp has to be large enough to lose 2000 bytes, as Array.Resize throws on a negative
        // size.
        byte[] bytes = QVSaveLoad.Serialize(Samples.Camp(40, 3))!;
        // A longer array is filled up with zeros, so the extra byte is 0; a shorter one keeps its
        // beginning.
        Array.Resize(ref bytes, bytes.Length + more);
        if (report.Length > 0)
            Session.Log.Expect(report);
        // A damaged level gives null as a whole, never one that is filled halfway.
        Assert.That(QVSaveLoad.Deserialize<SaveData_Level>(bytes), Is.Null);
    }

    [Test]
    public void ACountBeyondTheDataIsRefused()
    {
        byte[] bytes = QVSaveLoad.Serialize(Samples.Camp(4, 3))!;
        // As in the samples from "level 5" on, four numbers of four bytes come first: format, map
        // version, points and the format of the board. The count of cells is therefore at 16.
        // Filled with 7F it becomes 2139062143, which is positive and so has to be refused by the
        // size of the data and not by its sign. If anything is added in front of the board, this
        // offset must move with it.
        bytes.AsSpan(16, 4).Fill(0x7F);
        // The board fails first and reports, and the level that holds it then fails in turn, so
        // both reports are expected, the inner one first.
        Session.Log.Expect("[SaveData_Board] Read error!");
        Session.Log.Expect("[SaveData_Level] Read error!");
        Assert.That(QVSaveLoad.Deserialize<SaveData_Level>(bytes), Is.Null);
    }
}
