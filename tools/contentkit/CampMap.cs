using System.Globalization;
using System.Text.Json.Nodes;

namespace Zuvivi.Tools.Contents;

/// <summary>A neighbour's camp as people draw it: one letter for each cell of the home map. It becomes the document that a visit loads.</summary>
internal sealed class CampMap
{
    private const char Sea = '.';
    private const char Fog = '~';
    private const char Free = '-';
    private const char Dead = ',';
    private const char Covered = '+';
    private const int DeadLevel = 2;
    private const int DeadHitPoints = 100;

    private readonly Dictionary<(int X, int Y), (char Sign, int Line)> land = [];
    private readonly Dictionary<char, string> names = [];
    private readonly List<string> elves = [];
    private readonly GameContent content;
    private readonly FaultList faults;
    private readonly string path;

    public CampMap(string path, GameContent content, FaultList faults)
    {
        (this.path, this.content, this.faults) = (path, content, faults);
        Read();
    }

    public string Uid => Path.GetFileNameWithoutExtension(path);

    /// <summary>The wonders that stand in it, as a profile lists them.</summary>
    public JsonArray Wonders() =>
        [
            .. land
                .Values.Select(cell => names.GetValueOrDefault(cell.Sign))
                .OfType<string>()
                .Where(IsWonder)
                .CountBy(name => name)
                .Select(wonder => new JsonObject
                {
                    ["type"] = 1,
                    ["name"] = wonder.Key,
                    ["count"] = wonder.Value,
                }),
        ];

    public JsonObject Export(LevelMap home)
    {
        var fog = Enumerable
            .Range(0, home.Width)
            .Select(x =>
                Enumerable.Range(0, home.Height).Select(y => SignAt(x, y) is Fog or Sea ? home.FogAt(x, y) : FogGroupID.NONE).ToArray()
            )
            .ToArray();
        var dead = land.Where(cell => cell.Value.Sign == Dead)
            .Select(cell => new SaveData_Cell
            {
                m_xIndex = cell.Key.X,
                m_yIndex = cell.Key.Y,
                m_exists_deathComponent = true,
                m_deathSaveData = new()
                {
                    m_deadLevel = DeadLevel,
                    m_HP_Target = DeadHitPoints,
                    m_maxHP = DeadHitPoints,
                },
            });
        var board = new SaveData_Board
        {
            m_cellsData = [.. dead],
            m_fogMapData = new() { m_fogGroupIDMap = fog },
        };
        return new()
        {
            ["board"] = JsonNode.Parse(Json.Write(board.GetMessage())),
            ["objs"] = JsonNode.Parse(Json.Write(Items(home).Select(item => item.GetMessage()).ToList())),
            ["mk_monsters"] = ElfStream(),
        };
    }

    private static SaveData_DrawnObject Record(string name, Vector2 place) =>
        new()
        {
            m_templateName = name,
            m_exists_position = true,
            m_position = new Vector3(place, place.Y),
            m_widthInTiles = 1,
            m_heightInTiles = 1,
        };

    private char SignAt(int x, int y) => land.TryGetValue((x, y), out var cell) ? cell.Sign : Sea;

    private bool IsWonder(string name) =>
        content.Items[name] is var item
        && item.Sheet.Text(item.Row, "Categories").Contains(nameof(CategoryID.Dezaror), StringComparison.Ordinal);

    private IEnumerable<SaveData_DrawnObject> Items(LevelMap home)
    {
        var sizes = content.LargeItems();
        foreach (var ((x, y), (sign, line)) in land.Where(cell => cell.Value.Sign is not (Sea or Fog or Free or Dead or Covered)))
        {
            if (!names.TryGetValue(sign, out string? name))
            {
                faults.Add(path, line, 1, $"the letter {sign} has no name below");
                continue;
            }
            var (width, height) = sizes.GetValueOrDefault(name, (1, 1));
            if (!home.IsLand(x, y) || Enumerable.Range(1, width * height - 1).Any(i => SignAt(x + i % width, y + i / width) != Covered))
                faults.Add(path, line, 1, $"{name} at ({x}, {y}) needs land, and {Covered} on its other cells");
            yield return Record(name, Board.MapGridToWorld(x + width / 2f, y + height / 2f));
        }
    }

    // The elves start spread evenly over the free cells.
    private string ElfStream()
    {
        var codes = content.ItemCodes();
        var free = land.Where(cell => cell.Value.Sign == Free).Select(cell => cell.Key).DefaultIfEmpty().ToList();
        using var writer = new QVBinaryWriter();
        writer.Write((sbyte)SaveData_OwnedMonsters.Format);
        writer.Write(elves.Count);
        foreach (var (index, name) in elves.Index())
        {
            var (x, y) = free[(2 * index + 1) * free.Count / (2 * elves.Count)];
            var elf = Record(name, Board.MapGridToWorld(x + 0.5f, y + 0.5f));
            (elf.m_guid, elf.m_exists_monsterData, elf.m_monsterData) = ((ulong)index + 1, true, new());
            elf.WriteStream(writer, codes[name]);
        }
        return Convert.ToBase64String(writer.ToArray());
    }

    private void Read()
    {
        string block = "";
        int from = 0;
        foreach (var (index, line) in File.ReadLines(path).Index().Where(line => line.Item is not ("" or ['#', ..])))
        {
            switch (line.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            {
                case ["land", "from", var first] when int.TryParse(first, CultureInfo.InvariantCulture, out from):
                    block = "land";
                    break;
                case [("names" or "elves") and var title]:
                    block = title;
                    break;
                case [var row, var signs] when block == "land" && int.TryParse(row, CultureInfo.InvariantCulture, out int y):
                    foreach (var (x, sign) in signs.Index())
                        land[(from + x, y)] = (sign, index + 1);
                    break;
                case [[var letter], var name] when block == "names" && content.Items.ContainsKey(name):
                    names[letter] = name;
                    break;
                case [var name, var number]
                    when block == "elves"
                        && content.Items.ContainsKey(name)
                        && byte.TryParse(number, CultureInfo.InvariantCulture, out byte count):
                    elves.AddRange(Enumerable.Repeat(name, count));
                    break;
                default:
                    faults.Add(
                        path,
                        index + 1,
                        1,
                        "this is neither a row of land, nor a letter and an item that exists, nor an elf and its number"
                    );
                    break;
            }
        }
    }
}
