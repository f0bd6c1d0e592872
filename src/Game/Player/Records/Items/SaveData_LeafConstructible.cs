/*
 * Keeps three values of a leaf building: an activation flag, a start time and a count of watched
 * videos. Export and Import use a keyed sync object, while Write and Read use a binary form that
 * depends on field order alone. Both loading constructors start from default values and hand over
 * to Read or Import.
 */
namespace Zuvivi.Player;

/// <summary>The save record of a building of the maple-leaf activity.</summary>
public sealed class SaveData_LeafConstructible : ISyncObject
{
    /// <summary>
    /// Read refuses any format below 56, so lowering this number would make it reject what Write
    /// has just produced.
    /// </summary>
    public const int Format = 56;

    public bool needActivate;
    public int startConstructServerTime;
    public int watchVideoTimes;

    public SaveData_LeafConstructible() { }

    public SaveData_LeafConstructible(QVBinaryReader reader) => Read(reader);

    public SaveData_LeafConstructible(QVSyncObject sync) => Import(sync);

    public QVSyncObject Export()
    {
        var sync = new SyncData_LeafConstructible();
        sync.SetValue(SyncData_LeafConstructible.Keys.NeedActivate, needActivate);
        sync.SetValue(SyncData_LeafConstructible.Keys.StartConstructServerTime, startConstructServerTime);
        sync.SetValue(SyncData_LeafConstructible.Keys.WatchVideoTimes, watchVideoTimes);
        return sync;
    }

    public void Import(QVSyncObject sync)
    {
        needActivate = sync.GetBool(SyncData_LeafConstructible.Keys.NeedActivate);
        startConstructServerTime = sync.GetInt(SyncData_LeafConstructible.Keys.StartConstructServerTime);
        watchVideoTimes = sync.GetInt(SyncData_LeafConstructible.Keys.WatchVideoTimes);
    }

    public void Write(QVBinaryWriter writer)
    {
        writer.Write(Format);
        writer.Write(needActivate);
        writer.Write(startConstructServerTime);
        writer.Write(watchVideoTimes);
    }

    public void Read(QVBinaryReader reader)
    {
        int format = reader.Read<int>();
        if (format < 56)
        {
            // A format of 55 or less is reported, the fields keep their values and the reader
            // stays right behind the number.
            SaveRecord.ReportFormat(format, this);
            return;
        }
        // These reads mirror Write: bool, int, int. A new field belongs at the end of both, read
        // only from a raised format on.
        needActivate = reader.Read<bool>();
        startConstructServerTime = reader.Read<int>();
        watchVideoTimes = reader.Read<int>();
    }
}
