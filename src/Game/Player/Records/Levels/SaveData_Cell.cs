/*
 * Records one cell's place, its optional dead land and its optional keyhole. The sync and
 * Write/Read forms keep x and y apart, while the stream and the message pack them into one number.
 * Both binary forms put a flag before each optional part and share the two keyhole methods, so a
 * change there alters both. Format is the version number of both as well, and readers use it to
 * stop before the keyhole in data of version 1.
 */
using System.Globalization;

namespace Zuvivi.Player;

/// <summary>The save record of one cell of the board: its dead land and its keyhole.</summary>
public sealed class SaveData_Cell : ISyncObject, IMMKVByteStream
{
    // 2  keyholes
    public const int Format = 2;

    public int m_xIndex;
    public int m_yIndex;
    /// <summary>
    /// Must agree with m_deathSaveData: when true, the writers use that record without checking it
    /// for null.
    /// </summary>
    public bool m_exists_deathComponent;
    public SaveData_DeathComponent? m_deathSaveData;
    public bool m_isKeyhole;
    public bool m_isUnlocked;
    public string m_keyedFogGroupIdName = "";
    public string m_keyObjectTemplateName = "";

    public SaveData_Cell() { }

    public SaveData_Cell(QVBinaryReader reader) => Read(reader);

    public SaveData_Cell(QVSyncObject sync) => Import(sync);

    public string GUID => GetGuidForIndex(m_xIndex, m_yIndex);

    /// <summary>
    /// Cell 3, 12 gives "3_12". The invariant culture keeps the text the same whatever the device's
    /// language.
    /// </summary>
    public static string GetGuidForIndex(int x, int y) => string.Create(CultureInfo.InvariantCulture, $"{x}_{y}");

    public QVSyncObject Export()
    {
        var sync = new SyncData_Cell();
        sync.SetValue(SyncData_Cell.Keys.XIndex, m_xIndex);
        sync.SetValue(SyncData_Cell.Keys.YIndex, m_yIndex);
        // An empty object stands for a cell without dead land, so the key is there either way.
        // Import therefore tests for emptiness as well as for the key.
        sync.TakeOver(SyncData_Cell.Keys.Death, m_exists_deathComponent ? m_deathSaveData!.Export() : new QVSyncObject());
        sync.SetValue(SyncData_Cell.Keys.IsKeyhole, m_isKeyhole);
        sync.SetValue(SyncData_Cell.Keys.IsUnlocked, m_isUnlocked);
        sync.SetValue(SyncData_Cell.Keys.FogGroupID, m_keyedFogGroupIdName);
        sync.SetValue(SyncData_Cell.Keys.KeyTemplateName, m_keyObjectTemplateName);
        return sync;
    }

    public void Import(QVSyncObject sync)
    {
        m_xIndex = sync.GetInt(SyncData_Cell.Keys.XIndex);
        m_yIndex = sync.GetInt(SyncData_Cell.Keys.YIndex);
        m_exists_deathComponent = sync.TryGetNested(SyncData_Cell.Keys.Death, out var death) && !death.IsEmpty();
        m_deathSaveData = m_exists_deathComponent ? new SaveData_DeathComponent(death) : null;
        m_isKeyhole = sync.GetBool(SyncData_Cell.Keys.IsKeyhole);
        m_isUnlocked = sync.GetBool(SyncData_Cell.Keys.IsUnlocked);
        // The binary writers are given these strings as they are, so a missing name becomes empty
        // text rather than null.
        m_keyedFogGroupIdName = sync.GetString(SyncData_Cell.Keys.FogGroupID) ?? "";
        m_keyObjectTemplateName = sync.GetString(SyncData_Cell.Keys.KeyTemplateName) ?? "";
    }

    public void Write(QVBinaryWriter writer)
    {
        writer.Write(Format);
        writer.Write(m_xIndex);
        writer.Write(m_yIndex);
        writer.Write(m_exists_deathComponent);
        if (m_exists_deathComponent)
            m_deathSaveData!.Write(writer);
        WriteKeyhole(writer);
    }

    public void Read(QVBinaryReader reader)
    {
        int format = reader.Read<int>();
        if (format < 1)
            return;
        m_xIndex = reader.Read<int>();
        m_yIndex = reader.Read<int>();
        m_exists_deathComponent = reader.Read<bool>();
        if (m_exists_deathComponent)
            m_deathSaveData = new SaveData_DeathComponent(reader);
        // Format 1 ended before the keyhole. Reading on would take bytes that belong to whatever
        // follows the cell.
        if (format >= 2)
            ReadKeyhole(reader);
    }

    public void WriteStream(QVBinaryWriter writer)
    {
        writer.Write((sbyte)Format);
        // Cell 12, 34 becomes 1234. This needs y between 0 and 99, since 12, 100 would give the
        // same number as 13, 0. With x up to 654 the result is at most 65,499, which fits 16 bits.
        writer.Write((ushort)(m_xIndex * 100 + m_yIndex));
        writer.Write(m_exists_deathComponent);
        // Dead land goes through Backup here and Restore in ReadStream, not through Write and
        // Read; the two pairs have to stay matched.
        if (m_exists_deathComponent)
            m_deathSaveData!.Backup(writer);
        WriteKeyhole(writer);
    }

    /// <summary>
    /// Undoes the packing by dividing by 100: 1234 gives x 12 and the remainder, y 34.
    /// </summary>
    public void ReadStream(QVBinaryReader reader)
    {
        sbyte version = reader.Read<sbyte>();
        if (version < 1)
            return;
        (m_xIndex, m_yIndex) = Math.DivRem((int)reader.Read<ushort>(), 100);
        m_exists_deathComponent = reader.Read<bool>();
        if (m_exists_deathComponent)
        {
            m_deathSaveData = new SaveData_DeathComponent();
            m_deathSaveData.Restore(reader);
        }
        if (version >= 2)
            ReadKeyhole(reader);
    }

    /// <summary>
    /// A plain cell costs just the one flag. The lock state and the names follow for keyholes
    /// alone, and ReadKeyhole must make the same choice.
    /// </summary>
    private void WriteKeyhole(QVBinaryWriter writer)
    {
        writer.Write(m_isKeyhole);
        if (!m_isKeyhole)
            return;
        writer.Write(m_isUnlocked);
        writer.Write(m_keyedFogGroupIdName);
        writer.Write(m_keyObjectTemplateName);
    }

    private void ReadKeyhole(QVBinaryReader reader)
    {
        m_isKeyhole = reader.Read<bool>();
        if (!m_isKeyhole)
            return;
        m_isUnlocked = reader.Read<bool>();
        m_keyedFogGroupIdName = reader.Read<string>();
        m_keyObjectTemplateName = reader.Read<string>();
    }

    /// <summary>
    /// Leaves out what the cell doesn't have, so the presence of "death" or "keyhole" is itself the
    /// information Parse looks for.
    /// </summary>
    public Dictionary<string, object?> GetMessage()
    {
        var dict = new Dictionary<string, object?>();
        if (m_exists_deathComponent)
            dict["death"] = m_deathSaveData!.GetMessage();
        if (m_isKeyhole)
        {
            dict["keyhole"] = true;
            ServerUtils.SendBool(dict, "unlock", m_isUnlocked);
            ServerUtils.SendString(dict, "key_id", m_keyedFogGroupIdName);
            ServerUtils.SendString(dict, "key_name", m_keyObjectTemplateName);
        }
        dict["xy"] = m_xIndex * 100 + m_yIndex;
        return dict;
    }

    public static SaveData_Cell? Parse(string? text)
    {
        if (string.IsNullOrEmpty(text))
            return null;
        var dict = SaveRecord.Dict(text);
        var cell = new SaveData_Cell();
        // Takes both shapes of position: "xy" as 1234, or separate "x" and "y" entries, which are
        // used when "xy" is absent.
        if (dict.ContainsKey("xy"))
            (cell.m_xIndex, cell.m_yIndex) = Math.DivRem(ServerUtils.GetInt(dict, "xy"), 100);
        else
            (cell.m_xIndex, cell.m_yIndex) = (ServerUtils.GetInt(dict, "x"), ServerUtils.GetInt(dict, "y"));
        cell.m_deathSaveData = SaveData_DeathComponent.Parse(ServerUtils.GetString(dict, "death"));
        // The flag is derived from the parsed record, which keeps the two in step.
        cell.m_exists_deathComponent = cell.m_deathSaveData is not null;
        // The key's presence decides; its value isn't looked at.
        if (dict.ContainsKey("keyhole"))
        {
            cell.m_isKeyhole = true;
            cell.m_isUnlocked = ServerUtils.GetBool(dict, "unlock");
            cell.m_keyedFogGroupIdName = ServerUtils.GetString(dict, "key_id");
            cell.m_keyObjectTemplateName = ServerUtils.GetString(dict, "key_name");
        }
        return cell;
    }
}
