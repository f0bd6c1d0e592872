/*
 * Wraps one ulong of seconds and stores it as a sync object, a full binary record or a compact
 * one. Write pairs with Read and Backup with Restore, as the first pair puts an int before the
 * seconds and the second an sbyte.
 */
using System.Globalization;

namespace Zuvivi.Player;

/// <summary>The save record of a moment, in whole seconds since 1970.</summary>
public sealed partial class SaveData_TimeStamp : ISyncObject, ICompactRecord
{
    public const int Format = 1;

    public ulong m_timestamp;

    public SaveData_TimeStamp()
    {
    }

    public SaveData_TimeStamp(ulong timestamp) => m_timestamp = timestamp;

    public SaveData_TimeStamp(QVBinaryReader reader) => Read(reader);

    public SaveData_TimeStamp(QVSyncObject sync) => Import(sync);

    public QVSyncObject Export()
    {
        var sync = new SyncData_TimeStamp();
        // Stored as culture-independent text, which Import reads with GetULong.
        sync.SetValue(SyncData_TimeStamp.Keys.Timestamp, m_timestamp.ToString(CultureInfo.InvariantCulture));
        return sync;
    }

    public void Import(QVSyncObject sync) => m_timestamp = sync.GetULong(SyncData_TimeStamp.Keys.Timestamp);

    public void Write(QVBinaryWriter writer)
    {
        writer.Write(Format);
        writer.Write(m_timestamp);
    }

    public void Read(QVBinaryReader reader)
    {
        // With a format of 0 or less the seconds aren't read and m_timestamp keeps its value, 0 in
        // a new record.
        if (reader.Read<int>() > 0)
            m_timestamp = reader.Read<ulong>();
    }

    public void Backup(QVBinaryWriter writer)
    {
        writer.Write((sbyte)Format);
        writer.Write(m_timestamp);
    }

    public void Restore(QVBinaryReader reader)
    {
        // Same rule as in Read, but only one byte is taken for the format. Format has to stay
        // within 127 to survive the cast in Backup.
        if (reader.Read<sbyte>() > 0)
            m_timestamp = reader.Read<ulong>();
    }
}
