/*
 * Stores a reward's template name, count and source, either as a keyed sync object or as a binary
 * record headed by its format. Write emits format 32; Read also accepts 31, which has no source,
 * and throws on anything lower. The constructors just fill a new object through Read or Import.
 */
using Keys = Zuvivi.Player.SyncData_RewardItem.Keys;

namespace Zuvivi.Player;

/// <summary>The save record of one reward that waits for home.</summary>
public sealed class SaveData_RewardItem : ISyncObject
{
    // 31  name and count
    // 32  the source
    public const int Format = 32;

    public string m_templateName = "";
    public int m_num;
    public string m_source = "";

    public SaveData_RewardItem() { }

    public SaveData_RewardItem(QVBinaryReader reader) => Read(reader);

    public SaveData_RewardItem(QVSyncObject sync) => Import(sync);

    public QVSyncObject Export()
    {
        var sync = new SyncData_RewardItem();
        sync.SetValue(Keys.TemplateName, m_templateName);
        sync.SetValue(Keys.Num, m_num);
        sync.SetValue(Keys.Source, m_source);
        return sync;
    }

    /// <summary>
    /// Strings the sync object lacks become empty, so an import never leaves null in the text
    /// fields.
    /// </summary>
    public void Import(QVSyncObject sync) =>
        (m_templateName, m_num, m_source) = (
            sync.GetString(Keys.TemplateName) ?? "",
            sync.GetInt(Keys.Num),
            sync.GetString(Keys.Source) ?? ""
        );

    public void Write(QVBinaryWriter writer)
    {
        writer.Write(Format);
        writer.Write(m_templateName);
        writer.Write(m_num);
        writer.Write(m_source);
    }

    public void Read(QVBinaryReader reader)
    {
        int format = reader.Read<int>();
        // Its length is unknown, so nothing after it can be read either.
        if (format < 31)
            throw new InvalidDataException($"A saved reward has the unknown format {format}.");
        m_templateName = reader.Read<string>();
        m_num = reader.Read<int>();
        // A format 31 record ends after the count. Reading a string here would consume the data
        // that follows the record.
        m_source = format >= 32 ? reader.Read<string>() : "";
    }
}
