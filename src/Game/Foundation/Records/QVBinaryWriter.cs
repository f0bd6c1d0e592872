using System.Text;

namespace Zuvivi.Foundation;

/// <summary>Turns the fields of save records into bytes, one after another, without tags or names.</summary>
public sealed class QVBinaryWriter(BinaryWriter writer) : IDisposable
{
    private const sbyte listMarker = 0;

    /// <summary>Writes into memory; <see cref="ToArray"/> gives the bytes.</summary>
    public QVBinaryWriter()
        : this(new BinaryWriter(new MemoryStream(), new UTF8Encoding(false))) { }

    public void Write(IReadOnlyList<string> list)
    {
        Write(listMarker);
        Write(list.Count);
        foreach (string text in list)
            Write(text);
    }

    public void Write(IReadOnlyList<sbyte> list)
    {
        Write(listMarker);
        Write(list.Count);
        foreach (sbyte value in list)
            Write(value);
    }

    public void Write(Vector3 value)
    {
        Write(value.X);
        Write(value.Y);
        Write(value.Z);
    }

    public void Write(Vector2 value)
    {
        Write(value.X);
        Write(value.Y);
    }

    public void Write(sbyte value) => writer.Write(value);

    public void Write(byte value) => writer.Write(value);

    public void Write(short value) => writer.Write(value);

    public void Write(ushort value) => writer.Write(value);

    /// <summary>A missing text is written as the empty one.</summary>
    public void Write(string? value) => writer.Write(value ?? "");

    public void Write(float value) => writer.Write(value);

    public void Write(long value) => writer.Write(value);

    public void Write(ulong value) => writer.Write(value);

    public void Write(int value) => writer.Write(value);

    public void Write(bool value) => writer.Write(value);

    /// <summary>Hands buffered bytes to the stream.</summary>
    public void Save(bool sequential = false) => writer.Flush();

    /// <summary>The bytes written so far, for a writer into memory.</summary>
    public byte[] ToArray()
    {
        writer.Flush();
        return ((MemoryStream)writer.BaseStream).ToArray();
    }

    public void Dispose() => writer.Dispose();
}
