/*
 * Keeps what an item record needs to know about a creature: its home and current level, remaining
 * work capacity, name and any item it carries. Export and Import as well as Write and Read keep
 * all of this. WriteStream leaves the level ids out, so after ReadStream the holder has to supply
 * them, as SaveData_OwnedMonsters does when bound to a level. GetMessage and Parse leave out the
 * carried item. The carried item is a full SaveData_DrawnObject, so saving and loading recurse
 * through that class.
 */
namespace Zuvivi.Player;

/// <summary>The creature's part of an item record.</summary>
public sealed class SaveData_Monster : ISyncObject, IMMKVByteStream
{
    // 2  the creature's name
    public const int Format = 2;

    // 3  without the level ids: whoever holds the creatures knows them
    public const int StreamVersion = 3;

    // 4  followed by the carried item; written only for a creature that carries one
    private const int CarryingStreamVersion = 4;

    public string m_homeLevelID = "";
    public string m_currentLevelID = "";
    /// <summary>
    /// Must be true only together with a record in m_carryObject: the writers test this flag alone
    /// and then use the record without a null check.
    /// </summary>
    public bool m_exists_carryObject;
    public SaveData_DrawnObject? m_carryObject;
    public int m_workCapacityLeft;
    public string m_name = "";

    public SaveData_Monster() { }

    public SaveData_Monster(QVBinaryReader reader) => Read(reader);

    public SaveData_Monster(QVSyncObject sync) => Import(sync);

    /// <summary>
    /// Two empty ids are equal but don't count as being at home.
    /// </summary>
    public bool IsAtHome => m_homeLevelID.Length > 0 && m_homeLevelID == m_currentLevelID;

    public void SetHomeAndCurrentIDsToBaseCamp() => m_homeLevelID = m_currentLevelID = Level.LevelHomeID;

    public QVSyncObject Export()
    {
        var sync = new SyncData_Monster();
        sync.SetValue(SyncData_Monster.Keys.HomeLevelID, m_homeLevelID);
        sync.SetValue(SyncData_Monster.Keys.CurrentLevelID, m_currentLevelID);
        // Without a carried item an empty object goes under the key, and Import recognises it as
        // none by IsEmpty.
        sync.TakeOver(SyncData_Monster.Keys.CarryObject, m_exists_carryObject ? m_carryObject!.Export() : new QVSyncObject());
        sync.SetValue(SyncData_Monster.Keys.WorkCapacityLeft, m_workCapacityLeft);
        sync.SetValue(SyncData_Monster.Keys.Name, m_name);
        return sync;
    }

    public void Import(QVSyncObject sync)
    {
        m_homeLevelID = sync.GetString(SyncData_Monster.Keys.HomeLevelID) ?? "";
        m_currentLevelID = sync.GetString(SyncData_Monster.Keys.CurrentLevelID) ?? "";
        m_exists_carryObject = sync.TryGetNested(SyncData_Monster.Keys.CarryObject, out var carried) && !carried.IsEmpty();
        m_carryObject = m_exists_carryObject ? new SaveData_DrawnObject(carried) : null;
        m_workCapacityLeft = sync.GetInt(SyncData_Monster.Keys.WorkCapacityLeft);
        m_name = sync.GetString(SyncData_Monster.Keys.Name) ?? "";
    }

    public void Write(QVBinaryWriter writer)
    {
        writer.Write(Format);
        writer.Write(m_homeLevelID);
        writer.Write(m_currentLevelID);
        writer.Write(m_exists_carryObject);
        if (m_exists_carryObject)
            m_carryObject!.Write(writer);
        writer.Write(m_workCapacityLeft);
        writer.Write(m_name);
    }

    public void Read(QVBinaryReader reader)
    {
        int format = reader.Read<int>();
        if (format < 1)
            return;
        m_homeLevelID = reader.Read<string>();
        m_currentLevelID = reader.Read<string>();
        m_exists_carryObject = reader.Read<bool>();
        if (m_exists_carryObject)
            m_carryObject = new SaveData_DrawnObject(reader);
        m_workCapacityLeft = reader.Read<int>();
        // Format 1 ends after the work capacity, so the name keeps its default there.
        if (format >= 2)
            m_name = reader.Read<string>();
    }

    public void WriteStream(QVBinaryWriter writer)
    {
        // The version doubles as the carry flag: 3 means that nothing follows the name, 4 that an
        // item record does. No separate bool is written, unlike in Write.
        writer.Write((sbyte)(m_exists_carryObject ? CarryingStreamVersion : StreamVersion));
        writer.Write(m_workCapacityLeft);
        writer.Write(m_name);
        if (m_exists_carryObject)
            m_carryObject!.WriteStream(writer);
    }

    public void ReadStream(QVBinaryReader reader)
    {
        sbyte version = reader.Read<sbyte>();
        // Only version 2 has the level ids in the stream. For 3 and 4 the next value is already
        // the work capacity, and the ids stay as they were.
        if (version == 2)
        {
            m_homeLevelID = reader.Read<string>();
            m_currentLevelID = reader.Read<string>();
        }
        m_workCapacityLeft = reader.Read<int>();
        m_name = reader.Read<string>();
        m_exists_carryObject = version == CarryingStreamVersion;
        // The carried mark is set on the new record before its ReadStream runs, because the record
        // has to exist before the stream can fill it.
        if (m_exists_carryObject)
            (m_carryObject = new SaveData_DrawnObject { m_isBeingCarried = true }).ReadStream(reader);
    }

    public Dictionary<string, object?> GetMessage()
    {
        var dict = new Dictionary<string, object?>();
        ServerUtils.SendString(dict, "level_id", m_currentLevelID);
        // The home id is sent only when it differs from the home level, and Parse puts
        // Level.LevelHomeID in for a missing key. A creature living there therefore survives the
        // round trip without the key.
        if (m_homeLevelID != Level.LevelHomeID)
            dict["home_id"] = m_homeLevelID;
        ServerUtils.SendInt(dict, "capacity", m_workCapacityLeft);
        ServerUtils.SendString(dict, "name", m_name);
        return dict;
    }

    public static SaveData_Monster? Parse(string? text)
    {
        if (string.IsNullOrEmpty(text))
            return null;
        var dict = SaveRecord.Dict(text);
        return new SaveData_Monster
        {
            m_homeLevelID = ServerUtils.GetString(dict, "home_id", Level.LevelHomeID),
            m_currentLevelID = ServerUtils.GetString(dict, "level_id"),
            m_workCapacityLeft = ServerUtils.GetInt(dict, "capacity"),
            m_name = ServerUtils.GetString(dict, "name"),
        };
    }
}
