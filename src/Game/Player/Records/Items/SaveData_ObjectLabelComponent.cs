/*
 * Keeps the text of an item's label and moves it through a sync object, two binary forms and a
 * message dictionary. Write and Read put an int format before the text, while Backup uses a single
 * signed byte, so their bytes are not interchangeable.
 */
namespace Zuvivi.Player;

/// <summary>The save record of the label on an item.</summary>
public sealed class SaveData_ObjectLabelComponent : ISyncObject
{
    public const int Format = 1;

    /// <summary>The term whose translation the label shows.</summary>
    public string m_labelText = "";

    public SaveData_ObjectLabelComponent() { }

    public SaveData_ObjectLabelComponent(QVBinaryReader reader) => Read(reader);

    public SaveData_ObjectLabelComponent(QVSyncObject sync) => Import(sync);

    public QVSyncObject Export()
    {
        var sync = new SyncData_ObjectLabelComponent();
        sync.SetValue(SyncData_ObjectLabelComponent.Keys.LabelText, m_labelText);
        return sync;
    }

    /// <summary>
    /// A null from the lookup becomes an empty text, so the field isn't null after an import.
    /// </summary>
    public void Import(QVSyncObject sync) => m_labelText = sync.GetString(SyncData_ObjectLabelComponent.Keys.LabelText) ?? "";

    public void Write(QVBinaryWriter writer)
    {
        writer.Write(Format);
        writer.Write(m_labelText);
    }

    public void Read(QVBinaryReader reader)
    {
        // For a format of 0 or less the text isn't read and keeps its value.
        if (reader.Read<int>() > 0)
            m_labelText = reader.Read<string>();
    }

    public void Backup(QVBinaryWriter writer)
    {
        writer.Write((sbyte)Format);
        writer.Write(m_labelText);
    }

    public Dictionary<string, object?> GetMessage()
    {
        var dict = new Dictionary<string, object?>();
        ServerUtils.SendString(dict, "text", m_labelText);
        return dict;
    }
}
