/*
 * Stores one shop entry: its two IDs, its sale limit and the purchases made so far. Export and
 * Import move them through a keyed sync object, WriteFields and ReadFields through a nameless
 * binary sequence, and IsSoldOut is worked out from the two numbers instead of being stored.
 */
using static Zuvivi.Player.SyncData_TimedShopEntry.Keys;

namespace Zuvivi.Player;

/// <summary>The save record of one of the goods of the day.</summary>
public sealed class SaveData_TimedShopEntry : PlainRecord, ISyncObject
{
    public string m_timedShopId = "";
    public string m_templateId = "";

    /// <summary>So many can be bought today.</summary>
    public int m_saleLimit;

    public int m_timesPurchased;

    public SaveData_TimedShopEntry() { }

    public SaveData_TimedShopEntry(QVBinaryReader reader) => Read(reader);

    public SaveData_TimedShopEntry(QVSyncObject sync) => Import(sync);

    /// <summary>
    /// With a limit of 3, two purchases give false and the third gives true. A limit of 0 counts as
    /// sold out at once, which is also the state of a new entry before it is filled.
    /// </summary>
    public bool IsSoldOut => m_timesPurchased >= m_saleLimit;

    public QVSyncObject Export()
    {
        var sync = new SyncData_TimedShopEntry();
        sync.SetValue(TimedShopId, m_timedShopId);
        sync.SetValue(TemplateId, m_templateId);
        sync.SetValue(SaleLimit, m_saleLimit);
        sync.SetValue(TimesPurchased, m_timesPurchased);
        return sync;
    }

    public void Import(QVSyncObject sync)
    {
        m_timedShopId = sync.GetString(TimedShopId) ?? "";
        m_templateId = sync.GetString(TemplateId) ?? "";
        m_saleLimit = sync.GetInt(SaleLimit);
        m_timesPurchased = sync.GetInt(TimesPurchased);
    }

    protected override void WriteFields(QVBinaryWriter writer)
    {
        writer.Write(m_timedShopId);
        writer.Write(m_templateId);
        writer.Write(m_saleLimit);
        writer.Write(m_timesPurchased);
    }

    /// <summary>
    /// The two IDs are both strings and the two numbers both ints, so swapping a pair here would
    /// raise no error and just exchange the values.
    /// </summary>
    protected override void ReadFields(QVBinaryReader reader)
    {
        m_timedShopId = reader.Read<string>();
        m_templateId = reader.Read<string>();
        m_saleLimit = reader.Read<int>();
        m_timesPurchased = reader.Read<int>();
    }
}
