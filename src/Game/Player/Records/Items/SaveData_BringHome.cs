/*
 * Keeps a list of drawn objects together with the id of a level. ItemRecords handles the list in
 * both forms, and the id is a plain string beside it. In bytes the order is format, items, id, and
 * Read has to follow it step by step.
 */
namespace Zuvivi.Player;

/// <summary>The save record of items that wait to be brought into the home camp.</summary>
public sealed partial class SaveData_BringHome : ISyncObject, IBinarySerialization
{
    // 2  the level that they come from
    public const int Format = 2;
    public const string k_saveFileName = "_BringHome";

    public List<SaveData_DrawnObject>? m_drawnObjectsData;
    public string BringLevelID = "";

    public SaveData_BringHome() { }

    public SaveData_BringHome(QVBinaryReader reader) => Read(reader);

    public SaveData_BringHome(QVSyncObject sync) => Import(sync);

    public static string SaveFileName => k_saveFileName + ".txt";

    public QVSyncObject Export()
    {
        var sync = new SyncData_BringHome();
        sync.TakeOver(SyncData_BringHome.Keys.DrawnObjects, ItemRecords.Export(m_drawnObjectsData));
        sync.SetValue(SyncData_BringHome.BringLevelID, BringLevelID);
        return sync;
    }

    public void Import(QVSyncObject sync)
    {
        m_drawnObjectsData = ItemRecords.Import(sync.GetSyncObjectReference(SyncData_BringHome.Keys.DrawnObjects));
        BringLevelID = sync.GetString(SyncData_BringHome.BringLevelID) ?? "";
    }

    public void Write(QVBinaryWriter writer)
    {
        writer.Write(Format);
        ItemRecords.Write(writer, m_drawnObjectsData);
        writer.Write(BringLevelID);
    }

    public void Read(QVBinaryReader reader)
    {
        // A format below 1 ends the read with this empty list and the id untouched.
        m_drawnObjectsData = [];
        int format = reader.Read<int>();
        if (format < 1)
            return;
        m_drawnObjectsData = ItemRecords.Read(reader);
        // Format 1 ends after the items, so the id then keeps the value it had, "" on a new
        // record.
        if (format >= 2)
            BringLevelID = reader.Read<string>();
    }
}
