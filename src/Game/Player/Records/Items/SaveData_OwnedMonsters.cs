/*
 * Keeps creature records by guid and saves or loads them as a whole. Write, Export and GetMessage
 * take every record held, while WriteStream and ReadStream heed levelId, which therefore has to be
 * set before they are called. Both binary readers go through ReadRecords, which replaces the
 * contents and drops invalid records, while Import does its own checks. GetOwnedMonsterLevelList
 * fills a bound record from OwnedMonsterManager, typically needed before there is anything to
 * write.
 */
namespace Zuvivi.Player;

/// <summary>The save record of all creatures of the player, or of those of one home level.</summary>
public sealed class SaveData_OwnedMonsters(string levelName) : ISyncObject, IBinarySerialization, IMMKVByteStream
{
    public const int Format = 1;

    public int SaveFormat = Format;
    public UberDictionary<ulong, SaveData_DrawnObject> OwnedMonsters = new("Owned Monsters", "OwnedMonsterManager");

    /// <summary>The home level that the record is bound to; empty when it holds all creatures.</summary>
    public string levelId = levelName;

    public SaveData_OwnedMonsters()
        : this("") { }

    public SaveData_OwnedMonsters(QVBinaryReader reader)
        : this("") => Read(reader);

    public SaveData_OwnedMonsters(QVSyncObject sync)
        : this("") => Import(sync);

    public QVSyncObject Export()
    {
        var sync = new SyncData_OwnedMonsters();
        var monsters = new QVSyncObject();
        foreach (var (guid, record) in OwnedMonsters)
            monsters.AddByGuid(guid, record.Export());
        sync.TakeOver(SyncData_OwnedMonsters.Keys.Monsters, monsters);
        return sync;
    }

    public void Import(QVSyncObject sync)
    {
        // Cleared before the key is looked up, so a sync object without creatures leaves the
        // dictionary empty.
        OwnedMonsters.Clear();
        if (!sync.TryGetNested(SyncData_OwnedMonsters.Keys.Monsters, out var monsters))
            return;
        foreach (var monster in monsters.NestedObjects())
        {
            // Has to come before the guid check, because ValidateDrawnObjectGuid accepts an empty
            // object as valid and it would then be added as a creature.
            if (monster.IsEmpty())
                continue;
            if (SaveData_DrawnObject.ValidateDrawnObjectGuid(monster))
                Add(new SaveData_DrawnObject(monster));
            else
                Session.Log.Error("Found invalid monster in owned monsters list!");
        }
    }

    public void Write(QVBinaryWriter writer)
    {
        writer.Write(Format);
        writer.Write(OwnedMonsters.Count);
        foreach (var record in OwnedMonsters.Values)
            record.Write(writer);
    }

    public void Read(QVBinaryReader reader)
    {
        // An unsupported format returns before ReadRecords clears anything, so the old contents
        // stay.
        if (reader.Read<int>() < 1)
            return;
        ReadRecords(reader.ReadCount(), "", () => new SaveData_DrawnObject(reader));
    }

    public void WriteStream(QVBinaryWriter writer)
    {
        // Records without creature data are left out, since ReadRecords would refuse them anyway.
        // With an empty levelId all others are written, otherwise only those whose home is that
        // level. The list is built first because the count written ahead must match the filtered
        // records, not OwnedMonsters.Count.
        var records = OwnedMonsters
            .Values.Where(record => record.m_exists_monsterData && (levelId.Length == 0 || record.m_monsterData!.m_homeLevelID == levelId))
            .ToList();
        writer.Write((sbyte)Format);
        writer.Write(records.Count);
        foreach (var record in records)
            record.WriteStream(writer);
    }

    public void ReadStream(QVBinaryReader reader)
    {
        if (reader.Read<sbyte>() < 1)
            return;
        ReadRecords(reader.ReadCount(), "restore ", () =>
        {
            var record = new SaveData_DrawnObject();
            record.ReadStream(reader);
            // Current creature streams don't carry level ids, so the bound level is filled in as
            // both home and current level, also over ids that an older stream brought along. An
            // unbound record leaves them as read.
            if (levelId.Length > 0 && record.m_monsterData is { } monster)
                monster.m_homeLevelID = monster.m_currentLevelID = levelId;
            return record;
        });
    }

    private void ReadRecords(int count, string before, Func<SaveData_DrawnObject> read)
    {
        OwnedMonsters.Clear();
        int errors = 0;
        for (int i = 0; i < count; i++)
        {
            // Each record is read in full even if it is then refused, because the next one starts
            // where it ends. With 5 stored and 2 invalid, 3 are added and the final message
            // reports 2.
            var record = read();
            if (IsInvalidMonsterData(record, i))
                errors++;
            else
                Add(record);
        }
        if (errors > 0)
            MyDebug.LogErrorSp($"{before}Total errors when loading saved monster data: {errors}");
    }

    /// <summary>
    /// The key is the guid at this moment, so a guid changed later would no longer match its entry.
    /// </summary>
    private void Add(SaveData_DrawnObject record) => OwnedMonsters.Add(record.m_guid, record);

    /// <summary>
    /// Logs the first reason it finds, so call it once for each record. The number is only for the
    /// message and counts from 0 in ReadRecords.
    /// </summary>
    public static bool IsInvalidMonsterData(SaveData_DrawnObject record, int number)
    {
        if (record.m_templateName.Length == 0)
        {
            MyDebug.LogErrorSp(
                $"Found invalid monster save data (empty template id) when loading monster number {number} Other parts of its data may be corrupted as well."
            );
            return true;
        }
        if (record.m_monsterData is null)
        {
            MyDebug.LogErrorSp(
                $"Found invalid monster save data (null monster data in the DrawnObject definition) when loading monster number {number} Other parts of its data may be corrupted as well."
            );
            return true;
        }
        return false;
    }

    public Dictionary<string, object?> GetMessage() =>
        new() { ["monsters"] = OwnedMonsters.Values.Select(record => record.GetMessage()).ToList() };

    /// <summary>Fills a record that is bound to a level with the player's creatures whose home that is. They stay shared.</summary>
    public void GetOwnedMonsterLevelList()
    {
        if (levelId.Length == 0)
            return;
        var records = OwnedMonsterManager.GetMonstersWithHomeLevel(levelId);
        // When no creature has this home, the method returns before clearing, so earlier contents
        // stay in place.
        if (records.Count == 0)
            return;
        OwnedMonsters.Clear();
        foreach (var record in records)
            Add(record);
    }
}
