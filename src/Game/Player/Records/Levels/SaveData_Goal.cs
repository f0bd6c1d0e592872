/*
 * Holds one goal's progress and turns it into four forms: a nested sync object, the save-file
 * form, a compact stream, and a dictionary of named values that Parse reads back from text.
 * SaveData_Level drives the first three when it saves or loads its list of goals. The two binary
 * forms carry no field names, so each reader must take the values in the order and width its
 * writer used. Both end in the same flags, which WriteFlags and ReadFlags share.
 */
namespace Zuvivi.Player;

/// <summary>The save record of how far one of a level's goals has come.</summary>
public sealed class SaveData_Goal : ISyncObject, IMMKVByteStream
{
    // 2  whether the player has seen the goal
    // 3  whether its count is full
    public const int Format = 3;

    /// <summary>
    /// Carried inside each form, and also the key under which SaveData_Level.Export files the goal.
    /// </summary>
    public string m_localID = "";
    public int m_timesDoneSoFar;
    public bool m_completed;
    public bool m_everViewed;
    public bool m_isFull;

    public SaveData_Goal() { }

    public SaveData_Goal(QVBinaryReader reader) => Read(reader);

    public SaveData_Goal(QVSyncObject sync) => Import(sync);

    public QVSyncObject Export()
    {
        var sync = new SyncData_Goal();
        sync.SetValue(SyncData_Goal.Keys.LocalID, m_localID);
        sync.SetValue(SyncData_Goal.Keys.TimesDoneSoFar, m_timesDoneSoFar);
        sync.SetValue(SyncData_Goal.Keys.IsCompleted, m_completed);
        sync.SetValue(SyncData_Goal.Keys.EverViewed, m_everViewed);
        sync.SetValue(SyncData_Goal.Keys.IsFull, m_isFull);
        return sync;
    }

    public void Import(QVSyncObject sync)
    {
        m_localID = sync.GetString(SyncData_Goal.Keys.LocalID) ?? "";
        m_timesDoneSoFar = sync.GetInt(SyncData_Goal.Keys.TimesDoneSoFar);
        m_completed = sync.GetBool(SyncData_Goal.Keys.IsCompleted);
        m_everViewed = sync.GetBool(SyncData_Goal.Keys.EverViewed);
        m_isFull = sync.GetBool(SyncData_Goal.Keys.IsFull);
    }

    public void Write(QVBinaryWriter writer)
    {
        writer.Write(Format);
        writer.Write(m_localID);
        writer.Write(m_timesDoneSoFar);
        WriteFlags(writer);
    }

    public void Read(QVBinaryReader reader)
    {
        int format = reader.Read<int>();
        // Nothing follows a format below 1, so the fields keep their present values.
        if (format < 1)
            return;
        m_localID = reader.Read<string>();
        m_timesDoneSoFar = reader.Read<int>();
        ReadFlags(reader, format);
    }

    /// <summary>
    /// Differs from Write in width: the format takes one byte and the count two, so Read can't take
    /// this data.
    /// </summary>
    public void WriteStream(QVBinaryWriter writer)
    {
        writer.Write((sbyte)Format);
        writer.Write(m_localID);
        // Clamped because a bare cast would wrap: 70000 is stored as 65535 instead of 4464, and -1
        // as 0.
        writer.Write((ushort)Math.Clamp(m_timesDoneSoFar, 0, ushort.MaxValue));
        WriteFlags(writer);
    }

    public void ReadStream(QVBinaryReader reader)
    {
        int version = reader.Read<sbyte>();
        if (version < 1)
            return;
        m_localID = reader.Read<string>();
        m_timesDoneSoFar = reader.Read<ushort>();
        ReadFlags(reader, version);
    }

    private void WriteFlags(QVBinaryWriter writer)
    {
        writer.Write(m_completed);
        writer.Write(m_everViewed);
        writer.Write(m_isFull);
    }

    /// <summary>
    /// The format check comes first in each condition, so a flag the data lacks becomes false
    /// without using up a byte. Format 1 reads one flag, format 2 two and format 3 all three; a
    /// byte too many would shift the goal that follows.
    /// </summary>
    private void ReadFlags(QVBinaryReader reader, int format)
    {
        m_completed = reader.Read<bool>();
        m_everViewed = format >= 2 && reader.Read<bool>();
        m_isFull = format >= 3 && reader.Read<bool>();
    }

    public Dictionary<string, object?> GetMessage()
    {
        var dict = new Dictionary<string, object?> { ["id"] = m_localID };
        ServerUtils.SendBool(dict, "is_complete", m_completed);
        ServerUtils.SendInt(dict, "done_times", m_timesDoneSoFar);
        ServerUtils.SendBool(dict, "viewed", m_everViewed);
        ServerUtils.SendBool(dict, "m_isFull", m_isFull);
        return dict;
    }

    /// <summary>
    /// Null or empty text gives null, not a blank goal. The keys must match those in GetMessage.
    /// </summary>
    public static SaveData_Goal? Parse(string? text)
    {
        if (string.IsNullOrEmpty(text))
            return null;
        var dict = SaveRecord.Dict(text);
        return new SaveData_Goal
        {
            m_localID = ServerUtils.GetString(dict, "id"),
            m_completed = ServerUtils.GetBool(dict, "is_complete"),
            m_timesDoneSoFar = ServerUtils.GetInt(dict, "done_times"),
            m_everViewed = ServerUtils.GetBool(dict, "viewed"),
            m_isFull = ServerUtils.GetBool(dict, "m_isFull"),
        };
    }
}
