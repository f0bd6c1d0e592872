namespace Zuvivi.Player;

/// <summary>A record whose fields depend on its format number, which is an int in save files and one byte in compact cloud copies.</summary>
public abstract class VersionedRecord : IBinarySerialization, ICompactRecord
{
    protected abstract int CurrentFormat { get; }

    public void Write(QVBinaryWriter writer)
    {
        writer.Write(CurrentFormat);
        WriteFields(writer, isCompact: false);
    }

    public void Read(QVBinaryReader reader) => ReadFields(reader, reader.Read<int>(), isCompact: false);

    public void Backup(QVBinaryWriter writer)
    {
        writer.Write((sbyte)CurrentFormat);
        WriteFields(writer, isCompact: true);
    }

    public void Restore(QVBinaryReader reader) => ReadFields(reader, reader.Read<sbyte>(), isCompact: true);

    protected abstract void WriteFields(QVBinaryWriter writer, bool isCompact);

    protected abstract void ReadFields(QVBinaryReader reader, int format, bool isCompact);
}
