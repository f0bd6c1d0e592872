namespace Zuvivi.Persistence;

/// <summary>A record that only a newer game knows, as it came. The database keeps it for that game.</summary>
public sealed class UnknownRecord(QVSyncObject content) : ISyncObject, IBinarySerialization
{
    public QVSyncObject Export() => content;

    public void Import(QVSyncObject syncData) { }

    public void Write(QVBinaryWriter writer) { }

    public void Read(QVBinaryReader reader) { }
}
