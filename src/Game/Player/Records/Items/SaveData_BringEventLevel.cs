/*
 * Keeps a list of drawn objects and leaves the handling of them to ItemRecords, both for sync
 * objects and for bytes. The byte form starts with a format number, which Read checks before it
 * touches the items.
 */
namespace Zuvivi.Player;

/// <summary>The save record of items that wait to be brought into the event level.</summary>
public sealed partial class SaveData_BringEventLevel : ISyncObject, IBinarySerialization
{
    public const int Format = 1;
    public const string k_saveFileName = "_BringEventLevel";

    public List<SaveData_DrawnObject>? m_drawnObjectsData;

    public SaveData_BringEventLevel() { }

    public SaveData_BringEventLevel(QVBinaryReader reader) => Read(reader);

    public SaveData_BringEventLevel(QVSyncObject sync) => Import(sync);

    public static string SaveFileName => k_saveFileName + ".txt";

    public QVSyncObject Export()
    {
        var sync = new SyncData_BringEventLevel();
        sync.TakeOver(SyncData_BringEventLevel.Keys.DrawnObjects, ItemRecords.Export(m_drawnObjectsData));
        return sync;
    }

    public void Import(QVSyncObject sync) =>
        m_drawnObjectsData = ItemRecords.Import(sync.GetSyncObjectReference(SyncData_BringEventLevel.Keys.DrawnObjects));

    public void Write(QVBinaryWriter writer)
    {
        writer.Write(Format);
        ItemRecords.Write(writer, m_drawnObjectsData);
    }

    public void Read(QVBinaryReader reader)
    {
        // Set before the format is checked, so a record with an unreadable format ends up with an
        // empty list, not with null or the items it held before.
        m_drawnObjectsData = [];
        int format = reader.Read<int>();
        if (format < 1)
            SaveRecord.ReportFormat(format, this);
        else
            m_drawnObjectsData = ItemRecords.Read(reader);
    }
}
