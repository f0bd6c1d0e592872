using System.Globalization;
using System.Text;

namespace Zuvivi.Tools.Contents;

/// <summary>
/// A level as people draw it: text maps of fog, dead land and items. It becomes the map file with its seven layers.
/// </summary>
internal sealed class LevelMap
{
    private const int Ground = 1, Filler = 10, Dead = 10, Fog = 100, Item = 1000;

    private readonly Dictionary<(int X, int Y), char> fog = [], dead = [];
    private readonly Dictionary<(int X, int Y), (string Code, int Line, int Column)> items = [];
    private readonly Dictionary<string, string> names = new(StringComparer.Ordinal);
    private readonly FaultList faults;

    public LevelMap(string path, FaultList faults)
    {
        FilePath = path;
        this.faults = faults;
        Read();
    }

    public string FilePath { get; }

    public string Name => Path.GetFileNameWithoutExtension(FilePath);

    public int Width { get; private set; }

    public int Height { get; private set; }

    /// <summary>The groups of fog that lie on the map.</summary>
    public IEnumerable<string> FogGroups => fog.Values.Where(c => c is not '.' and not '-').Distinct().Select(GroupOf);

    /// <summary>The tileset file that all maps share: what fillers and fog are. Everything else stands in its sheet.</summary>
    public static string Tileset()
    {
        var xml = new StringBuilder("<tileset name=\"TilesetGround\" tilewidth=\"1\" tileheight=\"1\"><image width=\"64\" height=\"64\"/>");
        Tile(Filler, "IsFiller", "x");
        foreach (var group in Enum.GetValues<FogGroupID>().Where(group => group != FogGroupID.NONE))
            Tile(Fog + (int)group, "Fog", group.ToString());
        return xml.Append("</tileset>").ToString();

        void Tile(int id, string name, string value) => xml.Append(CultureInfo.InvariantCulture,
            $"<tile id=\"{id}\"><properties><property name=\"{name}\" value=\"{value}\"/></properties></tile>");
    }

    /// <summary>The number of an item's tile in the tileset.</summary>
    public static int TileOf(int itemCode) => Item + itemCode;

    /// <param name="codes">The numbers of all items by their ids.</param>
    /// <param name="sizes">The cells that items cover, of those larger than one cell.</param>
    public string Export(IReadOnlyDictionary<string, int> codes, IReadOnlyDictionary<string, (int W, int H)> sizes)
    {
        int[] entities = Entities(codes, sizes);
        var xml = new StringBuilder();
        xml.Append(CultureInfo.InvariantCulture, $"<?xml version=\"1.0\"?>\n<map width=\"{Width}\" height=\"{Height}\">\n");
        xml.Append("<tileset firstgid=\"1\" source=\"Tileset/TilesetGround.tsx\"/>\n");
        Layer("Ground", (x, y) => !IsLand(x, y) ? 0 : (x + y) % 2 == 0 ? Ground + 1 : Ground + 2);
        Layer("Death", (x, y) => dead.GetValueOrDefault((x, y)) is >= '1' and <= '9' and var level ? Dead + level - '0' + 1 : 0);
        Layer("Entities", (x, y) => entities[x + y * Width]);
        Layer("Fog", (x, y) => fog.GetValueOrDefault((x, y), '.') is not '.' and not '-' and var area && Enum.TryParse(GroupOf(area), out FogGroupID group) ? Fog + (int)group + 1 : 0);
        foreach (string empty in new[] { "FogTop", "Flag", "Keys" })
            Layer(empty, (_, _) => 0);
        return xml.Append("</map>\n").ToString();

        void Layer(string name, Func<int, int, int> gid)
        {
            // The file begins with the top row.
            var tiles = from row in Enumerable.Range(0, Height) from x in Enumerable.Range(0, Width) select gid(x, Height - 1 - row);
            xml.Append(CultureInfo.InvariantCulture, $"<layer name=\"{name}\" width=\"{Width}\" height=\"{Height}\"><data tiles=\"{string.Join(',', tiles)}\"/></layer>\n");
        }
    }

    private static string GroupOf(char area) => area == '0' ? "A0" : area.ToString();

    private bool IsLand(int x, int y) => fog.GetValueOrDefault((x, y), '.') != '.';

    private int[] Entities(IReadOnlyDictionary<string, int> codes, IReadOnlyDictionary<string, (int W, int H)> sizes)
    {
        int[] tiles = new int[Width * Height];
        var covered = new HashSet<(int, int)>();
        foreach (var ((x, y), (code, line, column)) in items.Where(item => item.Value.Code != "++"))
        {
            if (!names.TryGetValue(code, out string? id) || !codes.TryGetValue(id, out int number))
            {
                faults.Add(FilePath, line, column, id is null ? $"the code {code} has no name below" : $"no item is called {id}");
                continue;
            }
            tiles[x + y * Width] = TileOf(number) + 1;
            var (w, h) = sizes.GetValueOrDefault(id, (1, 1));
            for (int i = 0; i < w; i++)
            {
                for (int j = 0; j < h; j++)
                {
                    if (!IsLand(x + i, y + j))
                        faults.Add(FilePath, line, column, $"{id} stands in the sea at ({x + i}, {y + j})");
                    else if (fog[(x + i, y + j)] != fog[(x, y)])
                        faults.Add(FilePath, line, column, $"{id} lies in two fog areas");
                    if ((i, j) == (0, 0))
                        continue;
                    if (items.TryGetValue((x + i, y + j), out var other) && other.Code != "++")
                        faults.Add(FilePath, line, column, $"{id} covers {other.Code} at ({x + i}, {y + j})");
                    covered.Add((x + i, y + j));
                    tiles[x + i + (y + j) * Width] = Filler + 1;
                }
            }
        }
        foreach (var ((x, y), (_, line, column)) in items.Where(item => item.Value.Code == "++" && !covered.Contains(item.Key)))
            faults.Add(FilePath, line, column, $"nothing large covers ({x}, {y})");
        return tiles;
    }

    private void Read()
    {
        string block = "";
        int from = 0, number = 0;
        foreach (string line in File.ReadLines(FilePath))
        {
            number++;
            if (line.Length == 0 || line[0] == '#')
                continue;
            string[] parts = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (parts is ["size", var width, var height])
            {
                (Width, Height) = (ToInt(width), ToInt(height));
            }
            else if (parts is ["fog" or "dead" or "items", "from", var first])
            {
                (block, from) = (parts[0], ToInt(first));
            }
            else if (parts is ["names"])
            {
                block = "names";
            }
            else if (block == "names" && parts is [var code, var name])
            {
                names[code] = name;
            }
            else if (block.Length > 0 && int.TryParse(parts[0], CultureInfo.InvariantCulture, out int y) && y < Height)
            {
                ReadRow(block, from, y, line, parts, number);
            }
            else
            {
                faults.Add(FilePath, number, 1, "this is neither a row of a map nor anything else that a level holds");
            }
        }
    }

    private void ReadRow(string block, int from, int y, string line, string[] parts, int number)
    {
        if (block != "items")
        {
            for (int i = 0; i < parts[1].Length; i++)
                Put(block == "fog" ? fog : dead, from + i, parts[1][i]);
            return;
        }
        int column = parts[0].Length;
        for (int i = 1; i < parts.Length; i++)
        {
            column = line.IndexOf(parts[i], column, StringComparison.Ordinal) + 1;
            if (parts[i] is not "." and not "-")
                Put(items, from + i - 1, (parts[i], number, column));
        }

        void Put<T>(Dictionary<(int, int), T> layer, int x, T thing)
        {
            if (x >= Width)
                faults.Add(FilePath, number, 1, $"the row is longer than the map: {Width} cells");
            else if (!layer.TryAdd((x, y), thing))
                faults.Add(FilePath, number, 1, $"row {y} stands here twice");
        }
    }

    private static int ToInt(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
