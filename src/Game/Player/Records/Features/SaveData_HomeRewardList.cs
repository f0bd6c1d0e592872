using Keys = Zuvivi.Player.SyncData_HomeRewardList.Keys;

namespace Zuvivi.Player;

/// <summary>The save record of rewards that wait for home.</summary>
public sealed class SaveData_HomeRewardList : ISyncObject, IBinarySerialization
{
    public const int Format = 30;
    public const string k_saveFileName = "_HomeRewardList";

    public List<SaveData_RewardItem> m_panelDelayBringHomeList = [];

    public SaveData_HomeRewardList() { }

    public SaveData_HomeRewardList(QVBinaryReader reader) => Read(reader);

    public SaveData_HomeRewardList(QVSyncObject sync) => Import(sync);

    public QVSyncObject Export()
    {
        var sync = new SyncData_HomeRewardList();
        sync.TakeOver(Keys.PanelDelayBringHomeList, QVSyncUtils.SerializeSyncObjectList(m_panelDelayBringHomeList));
        return sync;
    }

    public void Import(QVSyncObject sync) =>
        m_panelDelayBringHomeList = [
            .. sync.GetSyncObjectReference(Keys.PanelDelayBringHomeList)
                .NestedObjects()
                .Where(static item => !item.IsEmpty())
                .Select(static item => new SaveData_RewardItem(item)),
        ];

    public void Write(QVBinaryWriter writer)
    {
        writer.Write(Format);
        writer.Write(m_panelDelayBringHomeList.Count);
        foreach (var item in m_panelDelayBringHomeList)
            item.Write(writer);
    }

    public void Read(QVBinaryReader reader)
    {
        m_panelDelayBringHomeList = [];
        int format = reader.Read<int>();
        if (format < Format)
        {
            SaveRecord.ReportFormat(format, this);
            return;
        }
        for (int count = reader.Read<int>(); count > 0; count--)
            m_panelDelayBringHomeList.Add(new SaveData_RewardItem(reader));
    }
}
