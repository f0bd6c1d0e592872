using System.Text;

namespace Zuvivi.Engine;

/// <summary>A raw content file: a table, a level map, a list of texts.</summary>
public sealed class TextFile(string name, ReadOnlyMemory<byte> bytes)
{
    public TextFile(string name, string text) : this(name, (ReadOnlyMemory<byte>)Encoding.UTF8.GetBytes(text))
    {
    }

    public string Name { get; } = name;

    public ReadOnlyMemory<byte> Bytes { get; } = bytes;

    /// <summary>The file read as UTF-8, without a byte order mark. It is decoded at each call: kept, it would take twice the file's memory.</summary>
    public string Text => Encoding.UTF8.GetString(Bytes.Span).TrimStart('\uFEFF');
}
