using System.Text;

namespace Zuvivi.Engine;

/// <summary>A raw content file: a table, a level map, a list of texts.</summary>
public sealed class TextFile
{
    private readonly Func<ReadOnlyMemory<byte>> read;

    public TextFile(string name, ReadOnlyMemory<byte> bytes)
        : this(name, () => bytes) { }

    public TextFile(string name, string text)
        : this(name, (ReadOnlyMemory<byte>)Encoding.UTF8.GetBytes(text)) { }

    /// <param name="read">Reads the file again each time, so that it takes no memory in between.</param>
    internal TextFile(string name, Func<ReadOnlyMemory<byte>> read) => (Name, this.read) = (name, read);

    public string Name { get; }

    public ReadOnlyMemory<byte> Bytes => read();

    /// <summary>The file read as UTF-8, without a byte order mark. It is decoded at each call: kept, it would take twice the file's memory.</summary>
    public string Text => Encoding.UTF8.GetString(Bytes.Span).TrimStart('\uFEFF');
}
