namespace Zuvivi.Engine;

/// <summary>A source of content files. Names are flat, and extensions give the type: "UIPanel_Mail.template", "SFX_Tap.wav", "Globals_encry.txt".</summary>
public abstract class ContentSource
{
    public delegate void PartReader(long start, Span<byte> to);

    public abstract IReadOnlyCollection<string> Files { get; }

    public abstract bool Has(string file);

    /// <summary>A file's bytes; null when it doesn't exist. Thread-safe.</summary>
    public abstract ReadOnlyMemory<byte>? Read(string file);

    /// <summary>At least so many of a file's first bytes, and its whole length.</summary>
    public virtual (ReadOnlyMemory<byte> Head, long Length)? ReadHead(string file, int count) =>
        Read(file) is { } bytes ? (bytes, bytes.Length) : null;

    /// <summary>Reads bytes from a place in a file on.</summary>
    public virtual void ReadPart(string file, long start, Span<byte> to) => Read(file)!.Value.Span.Slice((int)start, to.Length).CopyTo(to);

    /// <summary>A file's location, for error messages.</summary>
    public abstract string PlaceOf(string file);

    /// <summary>All files of a folder and of those below it. What lies in "templates" is a template.</summary>
    public static ContentSource OfFolder(string path) => new Folder(path);

    /// <summary>The entries of a pack that is open already.</summary>
    public static ContentSource OfPack(string path, Pack pack) => new Packed(path, pack);

    private sealed class Folder : ContentSource
    {
        private readonly Dictionary<string, string> paths = new(StringComparer.Ordinal);

        public Folder(string root)
        {
            if (!Directory.Exists(root))
                return;
            foreach (var path in Directory.EnumerateFiles(root, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
            {
                if (Path.GetExtension(path) is ".pack" or ".assetbundle")
                    continue; // sources of their own
                var folder = Path.GetRelativePath(root, path).Split(Path.DirectorySeparatorChar)[0];
                bool isTemplate = folder == "templates" && path.EndsWith(".xml", StringComparison.Ordinal);
                paths.TryAdd(isTemplate ? Path.GetFileNameWithoutExtension(path) + ".template" : Path.GetFileName(path), path);
            }
        }

        public override IReadOnlyCollection<string> Files => paths.Keys;

        public override bool Has(string file) => paths.ContainsKey(file);

        public override ReadOnlyMemory<byte>? Read(string file) =>
            paths.TryGetValue(file, out var path) ? File.ReadAllBytes(path) : default(ReadOnlyMemory<byte>?);

        public override (ReadOnlyMemory<byte> Head, long Length)? ReadHead(string file, int count)
        {
            if (!paths.TryGetValue(file, out var path))
                return null;
            using var stream = File.OpenRead(path);
            var head = new byte[Math.Min(count, stream.Length)];
            stream.ReadExactly(head);
            return (head, stream.Length);
        }

        public override void ReadPart(string file, long start, Span<byte> to)
        {
            using var stream = File.OpenRead(paths[file]);
            stream.Position = start;
            stream.ReadExactly(to);
        }

        public override string PlaceOf(string file) => paths.GetValueOrDefault(file, file);
    }

    private sealed class Packed(string path, Pack pack) : ContentSource
    {
        public override IReadOnlyCollection<string> Files => pack.Names;

        public override bool Has(string file) => pack.Has(file);

        public override ReadOnlyMemory<byte>? Read(string file) => pack.Read(file);

        public override string PlaceOf(string file) => $"{path}:{file}";
    }
}
