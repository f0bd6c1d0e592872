using System.Globalization;

namespace Zuvivi.Engine;

/// <summary>
/// Where each picture lies on the atlas pages. A line holds name, page, x, y, width, height, pivot x and y, half the
/// shadow's width, and for what stretches four borders: left, bottom, right, top, and for what glows the four margins
/// that hold only glow. All are pixels. Then follow the opaque fields as "#" and a hexadecimal number. A line "scale 2.56"
/// tells how many of them make an art unit; 100 art units are a world unit. A line "page 12 512 512" holds a page's size.
/// </summary>
internal sealed class PictureIndex
{
    public readonly record struct Entry(
        string Page,
        Rect Area,
        Vector2 Pivot,
        float Shadow,
        Vector4 Border,
        Vector4 Glow,
        ulong OpaqueFields
    );

    private readonly Dictionary<string, Entry> entries = new(StringComparer.Ordinal);
    private readonly Dictionary<string, (int Width, int Height)> pageSizes = new(StringComparer.Ordinal);

    public PictureIndex(string text)
    {
        Span<float> numbers = stackalloc float[16];
        foreach (var line in text.AsSpan().EnumerateLines())
        {
            int nameEnd = line.IndexOf(' ');
            if (nameEnd <= 0)
                continue;
            int count = 0;
            numbers.Clear();
            int opaque = line.IndexOf(" #");
            foreach (var part in line[nameEnd..].Split(' '))
                if (count < numbers.Length && float.TryParse(line[nameEnd..][part], CultureInfo.InvariantCulture, out float number))
                    numbers[count++] = number;
            var name = line[..nameEnd].ToString();
            if (count == 1 && name == "scale")
                PixelsPerUnit = numbers[0] * 100;
            else if (count == 3 && name == "page")
                pageSizes[$"page{(int)numbers[0]}"] = ((int)numbers[1], (int)numbers[2]);
            else if (count >= 7)
                entries[name] = new Entry(
                    $"page{(int)numbers[0]}",
                    new Rect(numbers[1], numbers[2], numbers[3], numbers[4]),
                    new Vector2(numbers[5], numbers[6]),
                    numbers[7],
                    new Vector4(numbers[8], numbers[9], numbers[10], numbers[11]),
                    new Vector4(numbers[12], numbers[13], numbers[14], numbers[15]),
                    opaque < 0 ? 0 : ulong.Parse(line[(opaque + 2)..], NumberStyles.HexNumber, CultureInfo.InvariantCulture)
                );
        }
    }

    public float PixelsPerUnit { get; } = 256;

    public IEnumerable<string> Pages => entries.Values.Select(entry => entry.Page).Distinct();

    public IReadOnlyCollection<string> Names => entries.Keys;

    /// <summary>A page's size, so that its file needn't be opened for it.</summary>
    public (int Width, int Height)? SizeOfPage(string name) => pageSizes.TryGetValue(name, out var size) ? size : null;

    /// <summary>Art files write names without blanks, so that "Leaf Button Green" is found as Leaf_Button_Green.</summary>
    public bool TryGet(string name, out Entry entry) =>
        entries.TryGetValue(name, out entry) || name.Contains(' ') && entries.TryGetValue(name.Replace(' ', '_'), out entry);
}
