using System.Runtime.InteropServices;
using SkiaSharp;

namespace Zuvivi.Engine;

/// <summary>A drawn glyph: where it lies on its page, and how it stands to the pen, in pixels.</summary>
internal readonly record struct GlyphPicture(Texture? Page, Rect Area, int Left, int Top);

/// <summary>
/// Glyph bitmaps on texture pages, each rasterised by Skia once per size, stroke width and quarter-pixel offset. When pages run out,
/// all texts request their glyphs again and unused pages are recycled.
/// </summary>
internal sealed class GlyphAtlas : IDisposable
{
    private const int PageSize = 1024;
    private const int MostPages = 4;

    /// <summary>Larger letters are stretched.</summary>
    public const float LargestSize = 300;

    private sealed class Page
    {
        public Texture Texture = null!;
        public int Number;
        public int Used;
        public int Top;
        public readonly List<(int Y, int Height, int X)> Rows = [];
    }

    private readonly Dictionary<ulong, (GlyphPicture Picture, int Page)> known = [];
    private readonly List<Page> pages = [];
    private readonly Stack<Page> spare = new();
    private byte[] pixels = new byte[64 * 64 * 4];
    private int epoch = 1;
    private bool isFull;

    public static GlyphAtlas Current => Session.Of<GlyphAtlas>();

    /// <summary>Pictures that were drawn since the start.</summary>
    public int Drawn { get; private set; }

    public int PageCount => pages.Count;

    /// <param name="size">Size of the text in pixels.</param>
    /// <param name="pen">Width of the round pen around the shape in pixels.</param>
    /// <param name="quarter">How many quarters of a pixel the shape lies to the right.</param>
    public GlyphPicture Get(FontFace face, ushort glyph, float size, float pen, int quarter)
    {
        ulong key =
            (ulong)face.Id << 50 | (ulong)glyph << 34 | (ulong)(size * 16 + 0.5f) << 20 | (ulong)(pen * 32 + 0.5f) << 4 | (uint)quarter;
        ref var found = ref CollectionsMarshal.GetValueRefOrAddDefault(known, key, out bool exists);
        if (exists)
        {
            if (found.Page >= 0)
                pages[found.Page].Used = epoch;
            return found.Picture;
        }
        Drawn++;
        found = Draw(face, glyph, size, pen, quarter);
        return found.Picture;
    }

    /// <summary>
    /// True once when there are too many pages: all texts then request their glyphs again, and <see cref="FreePages"/> recycles the
    /// pages that weren't requested.
    /// </summary>
    public bool BeginsCount()
    {
        if (!isFull)
            return false;
        isFull = false;
        epoch++;
        return true;
    }

    public void FreePages()
    {
        if (pages.Count <= MostPages)
            return;
        for (int i = 0; i < pages.Count; i++)
        {
            var page = pages[i];
            if (page.Used == epoch || page.Rows.Count == 0)
                continue;
            foreach (var (key, entry) in known)
                if (entry.Page == i)
                    known.Remove(key);
            page.Rows.Clear();
            page.Top = 0;
            spare.Push(page);
        }
    }

    public void Dispose()
    {
        foreach (var page in pages)
            page.Texture.Dispose();
    }

    private (GlyphPicture, int) Draw(FontFace face, ushort glyph, float size, float pen, int quarter)
    {
        using var path = face.PathOf(glyph, size);
        if (path is null)
            return (default, -1);
        var bounds = path.TightBounds;
        float reach = pen / 2 + 0.5f;
        float shift = quarter / 4f;
        int left = (int)MathF.Floor(bounds.Left + shift - reach);
        int top = (int)MathF.Floor(bounds.Top - reach);
        int width = (int)MathF.Ceiling(bounds.Right + shift + reach) - left;
        int height = (int)MathF.Ceiling(bounds.Bottom + reach) - top;
        if (width >= PageSize || height >= PageSize)
            return (default, -1);

        int bytes = width * height * 4;
        if (pixels.Length < bytes)
            pixels = new byte[Math.Max(bytes, pixels.Length * 2)];
        Array.Clear(pixels, 0, bytes);
        var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        unsafe
        {
            fixed (byte* memory = pixels)
            {
                using var surface = SKSurface.Create(info, (nint)memory, width * 4);
                using var paint = new SKPaint
                {
                    IsAntialias = true,
                    Color = SKColors.White,
                    Style = pen > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill,
                    StrokeWidth = pen,
                    StrokeJoin = SKStrokeJoin.Round,
                    StrokeCap = SKStrokeCap.Round,
                };
                surface.Canvas.Translate(shift - left, -top);
                surface.Canvas.DrawPath(path, paint);
            }
        }
        var (page, x, y) = Place(width + 1, height + 1);
        page.Texture.UpdatePremultiplied(x, y, width, height, pixels.AsSpan(0, bytes));
        return (new GlyphPicture(page.Texture, new Rect(x, y, width, height), left, -top), page.Number);
    }

    // Shelf packing: glyphs of similar height share a row.
    private (Page, int X, int Y) Place(int width, int height)
    {
        for (int i = pages.Count - 1; i >= 0; i--)
        {
            var page = pages[i];
            if (spare.Contains(page))
                continue;
            var rows = CollectionsMarshal.AsSpan(page.Rows);
            for (int r = 0; r < rows.Length; r++)
            {
                ref var row = ref rows[r];
                if (row.X + width > PageSize || height > row.Height || height < row.Height * 0.7f)
                    continue;
                row.X += width;
                page.Used = epoch;
                return (page, row.X - width, row.Y);
            }
            int room = Math.Min((height + 3) / 4 * 4, PageSize);
            if (page.Top + room > PageSize)
                continue;
            page.Rows.Add((page.Top, room, width));
            page.Top += room;
            page.Used = epoch;
            return (page, 0, page.Top - room);
        }
        if (spare.TryPop(out var next))
        {
            isFull = spare.Count == 0;
        }
        else
        {
            next = new Page { Number = pages.Count, Texture = Texture.ForWhiteShapes($"text {pages.Count}", PageSize, PageSize) };
            pages.Add(next);
            isFull = pages.Count > MostPages;
        }
        // Old pixels would show beside scaled letters.
        using var empty = new Pixels(PageSize, PageSize);
        next.Texture.UpdatePremultiplied(0, 0, PageSize, PageSize, empty.Rgba);
        next.Used = epoch;
        next.Rows.Add((0, height, width));
        next.Top = height;
        return (next, 0, 0);
    }
}
