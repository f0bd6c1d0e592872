/*
 * Stores a shop item's template ID and how often it was bought, as a keyed sync object through
 * Export and Import or as binary fields through WriteFields and ReadFields.
 */
using static Zuvivi.Player.SyncData_ShopLimitedItem.Keys;

namespace Zuvivi.Player;

/// <summary>The save record of a shop item that can be bought only so many times.</summary>
public sealed class SaveData_ShopLimitedItem : PlainRecord, ISyncObject
{
    public string m_templateId = "";
    public int m_totalPurchased;

    public SaveData_ShopLimitedItem() { }

    public SaveData_ShopLimitedItem(QVBinaryReader reader) => Read(reader);

    public SaveData_ShopLimitedItem(QVSyncObject sync) => Import(sync);

    protected override bool IgnoresVersion => true;

    public QVSyncObject Export()
    {
        var sync = new SyncData_ShopLimitedItem();
        sync.SetValue(TemplateId, m_templateId);
        sync.SetValue(TotalPurchased, m_totalPurchased);
        return sync;
    }

    public void Import(QVSyncObject sync)
    {
        // A missing ID becomes an empty string, so the field doesn't turn null.
        m_templateId = sync.GetString(TemplateId) ?? "";
        m_totalPurchased = sync.GetInt(TotalPurchased);
    }

    /// <summary>
    /// The binary form has no names, so ReadFields must take the ID and the count in this order. No
    /// format is passed to it, so it can't tell an older layout from a newer one.
    /// </summary>
    protected override void WriteFields(QVBinaryWriter writer)
    {
        writer.Write(m_templateId);
        writer.Write(m_totalPurchased);
    }

    protected override void ReadFields(QVBinaryReader reader)
    {
        m_templateId = reader.Read<string>();
        m_totalPurchased = reader.Read<int>();
    }
}
