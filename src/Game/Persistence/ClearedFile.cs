namespace Zuvivi.Persistence;

/// <summary>Among records that are saved together: the file of this id gets emptied in the same step.</summary>
public sealed class ClearedFile : ISyncObject, IBinarySerialization
{
    public QVSyncObject Export() => new();

    public void Import(QVSyncObject syncData)
    {
    }

    public void Write(QVBinaryWriter writer)
    {
    }

    public void Read(QVBinaryReader reader)
    {
    }
}
