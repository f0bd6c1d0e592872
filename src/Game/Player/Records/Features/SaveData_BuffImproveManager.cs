namespace Zuvivi.Player;

/// <summary>The save record of all buffs.</summary>
public sealed class SaveData_BuffImproveManager : ISyncObject
{
    public const int Format = 21;

    public readonly List<SaveData_BuffImprove> m_buffList = [];

    public SaveData_BuffImproveManager() { }

    public SaveData_BuffImproveManager(QVBinaryReader reader) => Read(reader);

    public SaveData_BuffImproveManager(QVSyncObject sync) => Import(sync);

    public QVSyncObject Export()
    {
        var sync = new SyncData_BuffImproveManager();
        sync.TakeOver(SyncData_BuffImproveManager.Keys.BuffList, QVSyncUtils.SerializeSyncObjectList(m_buffList));
        return sync;
    }

    public void Import(QVSyncObject sync)
    {
        foreach (var buff in sync.GetSyncObjectReference(SyncData_BuffImproveManager.Keys.BuffList).NestedObjects())
            m_buffList.Add(new SaveData_BuffImprove(buff));
    }

    public void Write(QVBinaryWriter writer)
    {
        writer.Write(Format);
        writer.Write(m_buffList.Count);
        foreach (var buff in m_buffList)
            buff.Write(writer);
    }

    public void Read(QVBinaryReader reader)
    {
        int format = reader.Read<int>();
        if (format < 21)
        {
            SaveRecord.ReportFormat(format, this);
            return;
        }
        for (int count = reader.ReadCount(); count > 0; count--)
            m_buffList.Add(new SaveData_BuffImprove(reader));
    }
}
