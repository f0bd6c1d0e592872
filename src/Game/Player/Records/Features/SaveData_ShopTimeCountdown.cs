/*
 * Stores a shop item's template ID and the second at which it was last bought. Export and Import
 * use the keys of SyncData_ShopCountdownItem, while WriteFields and ReadFields handle the binary
 * form.
 */
using System.Globalization;
using static Zuvivi.Player.SyncData_ShopCountdownItem.Keys;

namespace Zuvivi.Player;

/// <summary>The save record of a shop item that comes back some time after it was bought.</summary>
public sealed class SaveData_ShopTimeCountdown : PlainRecord, ISyncObject
{
    public string m_templateId = "";

    /// <summary>When it was bought last, in seconds since 1970.</summary>
    public long m_timeCountdown;

    public SaveData_ShopTimeCountdown() { }

    public SaveData_ShopTimeCountdown(QVBinaryReader reader) => Read(reader);

    public SaveData_ShopTimeCountdown(QVSyncObject sync) => Import(sync);

    protected override bool IgnoresVersion => true;

    public QVSyncObject Export()
    {
        var sync = new SyncData_ShopCountdownItem();
        sync.SetValue(TemplateId, m_templateId);
        // The sync object gets the number as culture-independent text, whereas the binary form
        // writes the long itself.
        sync.SetValue(TimeCountdown, m_timeCountdown.ToString(CultureInfo.InvariantCulture));
        return sync;
    }

    public void Import(QVSyncObject sync)
    {
        m_templateId = sync.GetString(TemplateId) ?? "";
        m_timeCountdown = sync.GetLong(TimeCountdown);
    }

    protected override void WriteFields(QVBinaryWriter writer)
    {
        writer.Write(m_templateId);
        writer.Write(m_timeCountdown);
    }

    /// <summary>
    /// Both fields are read unconditionally and in the order of WriteFields; a new field would need
    /// some way to recognise records without it.
    /// </summary>
    protected override void ReadFields(QVBinaryReader reader)
    {
        m_templateId = reader.Read<string>();
        m_timeCountdown = reader.Read<long>();
    }
}
