/*
 * Carries one unsigned count of seconds between a sync object and the two byte forms, whose
 * version number PlainRecord writes and checks before it calls the field methods here.
 */
using System.Globalization;

namespace Zuvivi.Foundation;

/// <summary>The save record of a moment, in whole seconds since 1970.</summary>
public sealed class SaveData_TimeStamp : PlainRecord, ISyncObject
{
    public ulong m_timestamp;

    public SaveData_TimeStamp() { }

    public SaveData_TimeStamp(ulong timestamp) => m_timestamp = timestamp;

    public SaveData_TimeStamp(QVBinaryReader reader) => Read(reader);

    public SaveData_TimeStamp(QVSyncObject sync) => Import(sync);

    public QVSyncObject Export()
    {
        var sync = new SyncData_TimeStamp();
        // Stored as text in the invariant culture; Import gets the number back with GetULong.
        sync.SetValue(SyncData_TimeStamp.Keys.Timestamp, m_timestamp.ToString(CultureInfo.InvariantCulture));
        return sync;
    }

    public void Import(QVSyncObject sync) => m_timestamp = sync.GetULong(SyncData_TimeStamp.Keys.Timestamp);

    protected override void WriteFields(QVBinaryWriter writer) => writer.Write(m_timestamp);

    /// <summary>
    /// Reached only with a version above 0; otherwise the field keeps its value.
    /// </summary>
    protected override void ReadFields(QVBinaryReader reader) => m_timestamp = reader.Read<ulong>();
}
