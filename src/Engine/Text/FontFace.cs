using System.Collections.Concurrent;
using System.IO.MemoryMappedFiles;
using HarfBuzzSharp;
using SkiaSharp;

namespace Zuvivi.Engine;

/// <summary>One face of a font: HarfBuzz places its glyphs, Skia gives their shapes.</summary>
internal sealed class FontFace : IDisposable
{
    private static readonly Feature[] features =
    [
        // Letters are spaced apart, so ligatures would look wrong.
        new(new Tag('l', 'i', 'g', 'a'), 0),
        new(new Tag('c', 'l', 'i', 'g'), 0),
    ];

    // One file of many megabytes holds the faces of four languages. The bytes never change, so all faces and all sessions share them.
    private static readonly ConcurrentDictionary<string, Lazy<Blob>> files = new();

    private readonly SKTypeface typeface;
    private readonly Face face;
    private readonly Font font;
    private readonly float em;
    private SKFont? shapes;

    private FontFace(int id, SKTypeface typeface, Face face)
    {
        Id = id;
        this.typeface = typeface;
        this.face = face;
        em = face.UnitsPerEm;
        font = new Font(face);
        font.SetScale(face.UnitsPerEm, face.UnitsPerEm);
    }

    /// <summary>Number of the face within its session.</summary>
    public int Id { get; }

    /// <summary>Width of the round stroke that softens the letters, in ems.</summary>
    public float Pen { get; init; }

    /// <summary>Extra letter spacing, in ems.</summary>
    public float Gap { get; init; }

    public static FontFace? FromFile(int id, string path, int index, float pen, float gap)
    {
        var typeface = SKTypeface.FromFile(path, index);
        if (typeface is null || typeface.GlyphCount == 0)
            return null;
        var blob = files.GetOrAdd(path, static path => new(() => MapFile(path))).Value;
        return new FontFace(id, typeface, new Face(blob, index)) { Pen = pen, Gap = gap };
    }

    public static FontFace FromTypeface(int id, SKTypeface typeface, float pen, float gap) =>
        new(id, typeface, new Face((_, tag) => Table(typeface, tag))) { Pen = pen, Gap = gap };

    public bool Has(int letter) => font.TryGetNominalGlyph(letter, out uint glyph) && glyph != 0;

    /// <summary>Shapes the buffer's text; lengths are in ems.</summary>
    public void Shape(HarfBuzzSharp.Buffer buffer) => font.Shape(buffer, features);

    public float InEms(int length) => length / em;

    /// <summary>The outline of a glyph at a size in pixels, y down; null for a blank.</summary>
    public SKPath? PathOf(ushort glyph, float size)
    {
        shapes ??= new SKFont(typeface, size)
        {
            Hinting = SKFontHinting.None,
            Subpixel = true,
            LinearMetrics = true,
        };
        shapes.Size = size;
        var path = shapes.GetGlyphPath(glyph);
        if (path is not { IsEmpty: true })
            return path;
        path.Dispose();
        return null;
    }

    public void Dispose()
    {
        shapes?.Dispose();
        font.Dispose();
        face.Dispose();
        typeface.Dispose();
    }

    // HarfBuzz itself would read the whole file into memory.
    private static Blob MapFile(string path)
    {
        using var stream = File.OpenRead(path);
        using var file = MemoryMappedFile.CreateFromFile(
            stream,
            null,
            0,
            MemoryMappedFileAccess.Read,
            HandleInheritability.None,
            leaveOpen: true
        );
        var view = file.CreateViewAccessor(0, 0, MemoryMappedFileAccess.Read);
        return new Blob(view.SafeMemoryMappedViewHandle.DangerousGetHandle(), (int)stream.Length, MemoryMode.ReadOnly, view.Dispose);
    }

    private static Blob? Table(SKTypeface typeface, Tag tag)
    {
        int size = typeface.GetTableSize(tag);
        if (size == 0)
            return null;
        nint memory = System.Runtime.InteropServices.Marshal.AllocHGlobal(size);
        if (typeface.TryGetTableData(tag, 0, size, memory))
            return new Blob(memory, size, MemoryMode.ReadOnly, () => System.Runtime.InteropServices.Marshal.FreeHGlobal(memory));
        System.Runtime.InteropServices.Marshal.FreeHGlobal(memory);
        return null;
    }
}
