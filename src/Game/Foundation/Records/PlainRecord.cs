namespace Zuvivi.Foundation;

/// <summary>A small record with a single format: both of its byte forms are a version number and then the same fields.</summary>
public abstract class PlainRecord : ICompactRecord
{
    public const int Format = 1;

    /// <summary>Some compact forms hold their fields whatever their number says.</summary>
    protected virtual bool IgnoresVersion => false;

    public void Write(QVBinaryWriter writer)
    {
        writer.Write(Format);
        WriteFields(writer);
    }

    public void Read(QVBinaryReader reader)
    {
        if (reader.Read<int>() > 0)
            ReadFields(reader);
    }

    public void Backup(QVBinaryWriter writer)
    {
        writer.Write((sbyte)Format);
        WriteFields(writer);
    }

    public void Restore(QVBinaryReader reader)
    {
        if (reader.Read<sbyte>() > 0 || IgnoresVersion)
            ReadFields(reader);
    }

    protected abstract void WriteFields(QVBinaryWriter writer);

    protected abstract void ReadFields(QVBinaryReader reader);
}
