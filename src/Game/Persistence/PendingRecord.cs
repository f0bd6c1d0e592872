namespace Zuvivi.Persistence;

/// <summary>A record whose feature is still to come: it holds nothing.</summary>
[Pending]
public abstract class PendingRecord : ISyncObject, IBinarySerialization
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
