namespace Zuvivi.Persistence;

/// <summary>The stored form of what belongs to this device only: one JSON text.</summary>
public sealed class LocalData : QVSyncObject, ISyncObject, IBinarySerialization
{
    private const int Text = 0;

    public string jsonData = "";

    public LocalData() { }

    public LocalData(QVBinaryReader reader) => Read(reader);

    public LocalData(QVSyncObject syncData) => Import(syncData);

    public QVSyncObject Export()
    {
        var data = new LocalData();
        data.SetValue(Text, jsonData);
        return data;
    }

    public void Import(QVSyncObject syncData) => jsonData = syncData.GetString(Text) ?? "";

    public void Write(QVBinaryWriter writer) => writer.Write(jsonData);

    public void Read(QVBinaryReader reader) => jsonData = reader.Read<string>();
}
