using System.Globalization;

namespace Zuvivi.Tools.Contents;

/// <summary>All authored text content, with source locations.</summary>
internal sealed class GameContent
{
    private static readonly string[] itemSheets =
    [
        "Object_Definitions",
        "Object_Definitions_Event",
        "Monster_Definitions",
        "Monster_Definitions_Event",
        "Enemy_Definitions",
    ];

    public GameContent(string folder, FaultList faults)
    {
        Folder = Path.GetFullPath(folder);
        Columns = new ColumnList(Path.Combine(Folder, "tables", "columns.txt"));
        Sheets = Columns.Sheets.ToDictionary(name => name, name => new Sheet(name, SheetFiles(name)), StringComparer.Ordinal);
        foreach (string stray in Files("tables", "*.csv").Except(Sheets.Keys.SelectMany(SheetFiles)))
            faults.Add(stray, 1, 1, "rows lie in tables/<Sheet>/<feature>.csv, and columns.txt lists no such sheet");
        Services = new ServiceFiles(Path.Combine(Folder, "services"), faults);
        Events = new EventFiles(Folder, faults);
        Services.AddRemote(Events.Settings, fault => faults.Add(Events.FilePath, 1, 1, fault));
        ItemSheets = [.. itemSheets.Where(Sheets.ContainsKey).Select(name => Sheets[name])];
        Levels = [.. Files("levels", "*.map").Select(path => new LevelMap(path, faults))];
        foreach (string path in Directory.EnumerateDirectories(Path.Combine(Folder, "texts")).Order(StringComparer.Ordinal))
            Texts[Path.GetFileName(path)] = new TextSource(path, faults);
        foreach (var sheet in ItemSheets)
        {
            foreach (var row in sheet.Rows.Where(row => sheet.Text(row, "Template").Length > 0))
                Items.TryAdd(sheet.Text(row, "Template"), sheet.At(row, "Template"));
        }
        Pictures =
        [
            .. Files("pictures", "*.art")
                .SelectMany(File.ReadLines)
                .Where(line => line.StartsWith("art ", StringComparison.Ordinal))
                .Select(line => line.Split(' ')[1]),
        ];
        Sounds =
        [
            .. Files("sounds", "*.snd")
                .SelectMany(File.ReadLines)
                .Where(line => line.StartsWith("sound ", StringComparison.Ordinal) || line.StartsWith("song ", StringComparison.Ordinal))
                .Select(line => line.Split(' ')[1]),
        ];
        // A bundle is named without the number that each of its sounds bears.
        Sounds.UnionWith([
            .. Sounds.Where(name => name.Contains("_Bundle_", StringComparison.Ordinal)).Select(name => name[..name.LastIndexOf('_')]),
        ]);
    }

    public string Folder { get; }

    public ColumnList Columns { get; }

    public Dictionary<string, Sheet> Sheets { get; }

    /// <summary>The sheets whose rows are items, elves and enemies.</summary>
    public IReadOnlyList<Sheet> ItemSheets { get; }

    public IReadOnlyList<LevelMap> Levels { get; }

    public ServiceFiles Services { get; }

    public EventFiles Events { get; }

    /// <summary>The texts by the code of their language.</summary>
    public Dictionary<string, TextSource> Texts { get; } = new(StringComparer.Ordinal);

    /// <summary>All items by id, with the cell that names them.</summary>
    public Dictionary<string, Cell> Items { get; } = new(StringComparer.Ordinal);

    public HashSet<string> Pictures { get; }

    public HashSet<string> Sounds { get; }

    /// <summary>All rows of the sheets that are read as one table.</summary>
    public IEnumerable<(Sheet Sheet, SheetRow Row)> Rows(params string[] sheets) =>
        from name in sheets
        where Sheets.ContainsKey(name)
        from row in Sheets[name].Rows
        select (Sheets[name], row);

    public Dictionary<string, int> ItemCodes() =>
        Items.Values.ToDictionary(cell => cell.Text, cell => Int(cell, "Code"), StringComparer.Ordinal);

    public Dictionary<string, (int W, int H)> LargeItems() =>
        Items
            .Values.Select(cell => (cell.Text, W: Math.Max(Int(cell, "W"), 1), H: Math.Max(Int(cell, "H"), 1)))
            .Where(item => item.W * item.H > 1)
            .ToDictionary(item => item.Text, item => (item.W, item.H), StringComparer.Ordinal);

    private static int Int(Cell item, string header) =>
        int.TryParse(item.Sheet.Text(item.Row, header), CultureInfo.InvariantCulture, out int number) ? number : 0;

    /// <summary>The first camp's rows come first, then the features' by name.</summary>
    private IEnumerable<string> SheetFiles(string sheet) =>
        Files(Path.Combine("tables", sheet), "*.csv").OrderBy(path => Path.GetFileName(path) != "camp.csv");

    public IEnumerable<string> Files(string folder, string pattern) =>
        Directory.Exists(Path.Combine(Folder, folder))
            ? Directory.EnumerateFiles(Path.Combine(Folder, folder), pattern, SearchOption.AllDirectories).Order(StringComparer.Ordinal)
            : [];
}
