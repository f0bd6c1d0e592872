using System.Text;

namespace Zuvivi.Tests;

/// <summary>Content that a test writes down itself.</summary>
internal sealed class MemorySource : ContentSource
{
    private readonly Dictionary<string, byte[]> files = [];

    public override IReadOnlyCollection<string> Files => files.Keys;

    public void Write(string file, string text) => files[file] = Encoding.UTF8.GetBytes(text);

    public void Write(string file, byte[] bytes) => files[file] = bytes;

    public override bool Has(string file) => files.ContainsKey(file);

    public override ReadOnlyMemory<byte>? Read(string file) => files.TryGetValue(file, out var bytes) ? bytes : null;

    public override string PlaceOf(string file) => "templates/" + Path.ChangeExtension(file, ".xml");
}
