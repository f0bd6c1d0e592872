using static Zuvivi.Shop.SyncData_ShopLimitedItem.Keys;

namespace Zuvivi.Shop;

/// <summary>The save record of a shop item that can be bought only so many times.</summary>
public sealed class SaveData_ShopLimitedItem : ISyncObject, ICompactRecord
{
    public string m_templateId = "";
    public int m_totalPurchased;

    public SaveData_ShopLimitedItem()
    {
    }

    public SaveData_ShopLimitedItem(QVBinaryReader reader) => Read(reader);

    public SaveData_ShopLimitedItem(QVSyncObject sync) => Import(sync);

    public QVSyncObject Export()
    {
        var sync = new SyncData_ShopLimitedItem();
        sync.SetValue(TemplateId, m_templateId);
        sync.SetValue(TotalPurchased, m_totalPurchased);
        return sync;
    }

    public void Import(QVSyncObject sync)
    {
        m_templateId = sync.GetString(TemplateId) ?? "";
        m_totalPurchased = sync.GetInt(TotalPurchased);
    }

    public void Write(QVBinaryWriter writer)
    {
        writer.Write(1);
        WriteFields(writer);
    }

    public void Read(QVBinaryReader reader)
    {
        if (reader.Read<int>() > 0)
            ReadFields(reader);
    }

    public void Backup(QVBinaryWriter writer)
    {
        writer.Write((sbyte)1);
        WriteFields(writer);
    }

    public void Restore(QVBinaryReader reader)
    {
        reader.Read<sbyte>();
        ReadFields(reader);
    }

    private void WriteFields(QVBinaryWriter writer)
    {
        writer.Write(m_templateId);
        writer.Write(m_totalPurchased);
    }

    private void ReadFields(QVBinaryReader reader)
    {
        m_templateId = reader.Read<string>();
        m_totalPurchased = reader.Read<int>();
    }
}
