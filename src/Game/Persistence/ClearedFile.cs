namespace Zuvivi.Persistence;

/// <summary>A marker in a batch of saved records: the file of this id is emptied in the same transaction.</summary>
public sealed class ClearedFile : ISyncObject, IBinarySerialization
{
    public QVSyncObject Export() => new();

    public void Import(QVSyncObject syncData) { }

    public void Write(QVBinaryWriter writer) { }

    public void Read(QVBinaryReader reader) { }
}
