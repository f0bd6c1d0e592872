/*
 * Finds by reflection the concrete classes named SaveData_ in the assembly of QVSaveLoad, writes a
 * filled record of each to one form, reads it back and compares the two. Each test hands Check a
 * finder, which gives a function from a record to its copy, or null for a type without that form.
 * Check gathers the members that differ and holds them against one of the LeftOut lists in both
 * directions, so a member that a form drops fails the test until it is carried or listed.
 */
using System.Reflection;

namespace Zuvivi.Tests.Persistence;

/// <summary>Every type of save record keeps all its members in each of its forms, but for those that are listed here.</summary>
public class AllRecordTests : GameTest
{
    /// <summary>
    /// Non-public methods are included, so a record's form is found whatever its access. Static
    /// ones are not, which is why Documents looks up Parse with flags of its own.
    /// </summary>
    private const BindingFlags Own = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance;

    // What a row of the database derives from other members.
    private const string LeftOutOfDatabase = """
        SaveData_OwnedMonsters: SaveFormat levelId
        SaveData_PlayerMetaData/GoodsData: goodsType
        SaveData_RankUserExtraInfo/GoodsData: goodsType
        """;

    // Save files come from before the database: later members have no place there.
    private const string LeftOutOfFiles = """
        SaveData_OwnedMonsters: SaveFormat levelId
        SaveData_PlayerData: eventCurrencyValue eventsData m_cachedFindFriendsIds m_findFriendsResetTimestamp m_giftResetTimestamp m_giftsSent
            m_inviteResetTimestamp m_invitesSent m_notificationsPermission_asked_1 m_notificationsPermission_asked_2 m_optOutFromAnalytics
            m_purpleStarManagerData m_socialZuviviClaimed m_totalZuviviActions m_zuviviWakingTimestamp startedEvents timeOfEventEnd
            timeOfLastFreeGacha
        """;

    // The compact forms travel in the copy folder. They leave out what a garden at rest doesn't need, what its documents hold elsewhere,
    // and what is kept by the code of a table's row, which this test doesn't have (breeds and tips).
    private const string LeftOutOfBackups = """
        SaveData_BattlePassActivity/SaveData_TimeStamp: m_timestamp
        SaveData_DeathComponent: m_revivalPointsMultiplier
        SaveData_ElvesBook: discoveredBreeds seenBreeds
        SaveData_InnerMetrics: TimeStamp_MostRecentSpend
        SaveData_LootBundle/SaveData_DrawnObject: m_deathTimerData m_enemyNexus m_exists_deathTimer m_exists_enemyNexus m_exists_spawnChargesLeft
            m_exists_tapRechargeTimer m_heightInTiles m_hp m_isBeingCarried m_spawnChargesLeft m_tapRechargeTimer m_widthInTiles
        SaveData_LootBundle/SaveData_Monster: m_currentLevelID m_homeLevelID
        SaveData_PlayerData: eventCurrencyValue eventsData m_cachedFindFriendsIds m_findFriendsResetTimestamp m_giftResetTimestamp m_giftsSent
            m_inviteResetTimestamp m_invitesSent m_notificationsPermission_asked_1 m_notificationsPermission_asked_2 m_optOutFromAnalytics
            m_purpleStarManagerData m_socialZuviviClaimed m_totalZuviviActions m_zuviviWakingTimestamp startedEvents timeOfEventEnd
            timeOfLastFreeGacha
        """;

    /// <summary>
    /// A slash names the holder before the part. SaveData_Level/SaveData_DeathComponent stands here
    /// because the part loses nothing when it is tested by itself in this form, and the loss shows
    /// up only inside its holder.
    /// </summary>
    private const string LeftOutOfStreams = """
        SaveData_Board/SaveData_DeathComponent: m_revivalPointsMultiplier
        SaveData_Cell/SaveData_DeathComponent: m_revivalPointsMultiplier
        SaveData_DrawnObject: m_deathTimerData m_enemyNexus m_exists_deathTimer m_exists_enemyNexus m_exists_spawnChargesLeft
            m_exists_tapRechargeTimer m_heightInTiles m_hp m_isBeingCarried m_spawnChargesLeft m_tapRechargeTimer m_widthInTiles
        SaveData_Level: curLeafPoints m_assetMapVersion m_enemyDirector m_enemyDirector_exists m_levelComplete m_mapVersion m_numTimePurchases
            m_playTimeData m_rewardsSavedToFile m_timeRemaining
        SaveData_Level/SaveData_Camera: m_orthographicSize m_position
        SaveData_Level/SaveData_DeathComponent: m_revivalPointsMultiplier
        SaveData_Monster: m_currentLevelID m_homeLevelID
        SaveData_OwnedMonsters: SaveFormat levelId
        SaveData_Shop: lastBuyDataTimeDict
        SaveData_Tutorial: m_tipsShownBefore
        """;

    /// <summary>
    /// One type can stand here twice. SaveData_DrawnObject loses m_hp by itself, so that is listed
    /// once for all its holders; its width and height get lost only within a level, so they have a
    /// line with a slash.
    /// </summary>
    private const string LeftOutOfDocuments = """
        SaveData_DeathComponent: m_revivalPointsMultiplier
        SaveData_DrawnObject: leafConstructible m_deathTimerData m_dynamicStrength m_enemyNexus m_exists_deathTimer m_exists_dynamicStrength
            m_exists_enemyNexus m_exists_harvestCharges m_exists_objectLabelComponent m_exists_spawnChargesLeft m_exists_tapRechargeTimer
            m_harvestChargesLeft m_hp m_isBeingCarried m_objectLabelComponent m_spawnChargesLeft m_startingHarvestCharges m_tapRechargeTimer
        SaveData_Level: m_assetMapVersion m_enemyDirector m_enemyDirector_exists m_levelComplete m_numTimePurchases m_rewardsSavedToFile
            m_timeRemaining
        SaveData_Level/SaveData_Camera: m_orthographicSize m_position
        SaveData_Level/SaveData_DrawnObject: m_heightInTiles m_widthInTiles
        SaveData_Level/SaveData_Monster: m_currentLevelID m_homeLevelID
        SaveData_Level/SaveData_Timer: m_exists_timeRange m_originalTime m_timeLeft m_timeRange
        SaveData_LevelStats: m_isDeleteData
        SaveData_Monster: m_carryObject m_exists_carryObject
        SaveData_UserDayAction: DayID
        """;

    /// <summary>
    /// The search goes by the prefix of the name, so a new record class is tested as soon as it
    /// exists. Abstract classes are passed over because no instance can be made of them.
    /// </summary>
    private static IEnumerable<Type> Types =>
        typeof(QVSaveLoad)
            .Assembly.GetTypes()
            .Where(static type =>
                type is { IsClass: true, IsAbstract: false } && type.Name.StartsWith("SaveData_", StringComparison.Ordinal)
            );

    [SetUp]
    public void AddDefinitions() => Samples.AddDefinitions();

    /// <summary>
    /// Goes through the JSON text and not just through the exported tree, so a value whose type
    /// changes in the text counts as lost too. Types that don't implement ISyncObject are skipped.
    /// </summary>
    [Test]
    public void DatabaseRows() => Check(LeftOutOfDatabase, static type => type.IsAssignableTo(typeof(ISyncObject))
                ? record =>
                {
                    // The copy starts from an empty record: a member that Import doesn't set keeps
                    // its empty value and so differs from the filled one.
                    var copy = (ISyncObject)RecordFiller.Empty(type);
                    copy.Import(new QVSyncObject(((ISyncObject)record).Export().WriteToJson()));
                    return copy;
                }
                : null);

    /// <summary>
    /// The three binary forms differ in the names of their methods, so one test serves them all. A
    /// type takes part when it has both methods with exactly these parameter types; if one is
    /// renamed or missing, the type is skipped without a failure.
    /// </summary>
    [TestCase("Write", "Read", LeftOutOfFiles)]
    [TestCase("Backup", "Restore", LeftOutOfBackups)]
    [TestCase("WriteStream", "ReadStream", LeftOutOfStreams)]
    public void Bytes(string write, string read, string leftOut) => Check(leftOut, type => type.GetMethod(
                write,
                Own,
                [typeof(QVBinaryWriter)]
            )
                is { } writes
            && type.GetMethod(read, Own, [typeof(QVBinaryReader)]) is { } reads
                ? record =>
                {
                    using var writer = new QVBinaryWriter();
                    writes.Invoke(record, [writer]);
                    // With no bytes the record itself is returned below and compared with itself,
                    // so nothing has to be listed for such a type.
                    byte[] bytes = writer.ToArray();
                    // Some records have no such form and write nothing.
                    if (bytes.Length == 0)
                        return record;
                    using var reader = new QVBinaryReader(bytes);
                    object copy = RecordFiller.Empty(type);
                    reads.Invoke(copy, [reader]);
                    // Bytes left over would not show in the copy, but inside a larger record they
                    // would shift everything that is read after this one.
                    Assert.That(reader.BytesLeft, Is.Zero, type.Name);
                    return copy;
                }
                : null);

    /// <summary>
    /// Parse is looked up by name alone, so a second public static overload on a record would make
    /// GetMethod throw AmbiguousMatchException.
    /// </summary>
    [Test]
    public void Documents() => Check(LeftOutOfDocuments, static type => type.GetMethod("GetMessage", Own, []) is { } writes
            && type.GetMethod("Parse", BindingFlags.Public | BindingFlags.Static) is { } reads
                ? record =>
                {
                    string text = Json.Write(writes.Invoke(record, []));
                    // Some Parse methods take the text itself and others the dictionary read from
                    // it; the type of the first parameter decides. One argument is passed, so
                    // Parse must have exactly one parameter.
                    return reads.Invoke(null, [reads.GetParameters()[0].ParameterType == typeof(string) ? text : Json.ReadDict(text)])!;
                }
                : null);

    /// <param name="find">How a type is written and read in the form; null when it has none.</param>
    private static void Check(string leftOut, Func<Type, Func<object, object>?> find)
    {
        // Record is the type under test, while Member already begins with the type that declares
        // it, as in SaveData_DrawnObject.m_hp. The two types differ when the loss is in a nested
        // part.
        var found = new List<(string Record, string Member)>();
        foreach (var type in Types)
        {
            // A null from the finder ends the condition before a record is made. The second half
            // is true whatever Make returns and serves to name the filled record.
            if (find(type) is { } copy && RecordFiller.Make(type) is var record)
                found.AddRange(RecordFiller.Differences(record, copy(record)).Select(member => (type.Name, member)));
        }
        // What a part loses by itself isn't also a loss of the records that hold it.
        var own = found
            .Where(static entry => entry.Member.StartsWith(entry.Record + ".", StringComparison.Ordinal))
            .Select(static entry => entry.Member)
            .ToHashSet();
        // For documents, SaveData_DrawnObject.m_hp is in own, so the same loss found in a level is
        // dropped. SaveData_DrawnObject.m_widthInTiles isn't, so it becomes
        // SaveData_Level/SaveData_DrawnObject.m_widthInTiles.
        var lost = own.Union(found.Where(entry => !own.Contains(entry.Member)).Select(static entry => $"{entry.Record}/{entry.Member}"))
            .ToHashSet();
        var listed = Read(leftOut);
        // Both directions are reported in one run. The second keeps the lists exact: an entry that
        // no longer applies would hide the same loss if it came back.
        Assert.Multiple(() =>
        {
            Assert.That(lost.Except(listed), Is.Empty, "lost on the way: write and read it, or list it if that is meant");
            Assert.That(listed.Except(lost), Is.Empty, "kept after all: take it off the list");
        });
    }

    /// <summary>A line names a type, and then its members.</summary>
    private static HashSet<string> Read(string list)
    {
        var members = new HashSet<string>(StringComparer.Ordinal);
        string type = "";
        // A null separator splits at any white space, line breaks included, so the members of a
        // type may run on over several lines. The cast picks the overload for characters.
        foreach (string word in list.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
        {
            // The type holds until the next word with a colon: "SaveData_UserDayAction: DayID"
            // becomes SaveData_UserDayAction.DayID, the same spelling that Check builds.
            if (word.EndsWith(':'))
                type = word[..^1];
            else
                members.Add($"{type}.{word}");
        }
        return members;
    }
}
