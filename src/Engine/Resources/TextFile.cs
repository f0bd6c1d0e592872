using System.Text;

namespace Zuvivi.Engine;

/// <summary>A raw content file: a table, a level map, a list of texts.</summary>
public sealed class TextFile(string name, ReadOnlyMemory<byte> bytes)
{
    private string? text;

    public TextFile(string name, string text) : this(name, (ReadOnlyMemory<byte>)Encoding.UTF8.GetBytes(text)) => this.text = text;

    public string Name { get; } = name;

    public ReadOnlyMemory<byte> Bytes { get; } = bytes;

    /// <summary>The file read as UTF-8, without a byte order mark.</summary>
    public string Text => text ??= Encoding.UTF8.GetString(Bytes.Span).TrimStart('\uFEFF');
}
