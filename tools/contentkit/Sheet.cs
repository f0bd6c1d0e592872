using System.Text;

namespace Zuvivi.Tools.Contents;

/// <summary>One feature's share of a table.</summary>
internal sealed record SheetFile(string Path, string[] Headers);

/// <summary>A row with its cells in the order of the joined table. <paramref name="Written"/> counts the cells in its file.</summary>
internal sealed record SheetRow(SheetFile File, int Line, string[] Cells, int Written);

/// <summary>A cell with its place, so that a fault can point at it.</summary>
internal readonly record struct Cell(Sheet Sheet, SheetRow Row, int Column)
{
    public string Header => Column < Sheet.Headers.Length ? Sheet.Headers[Column] : "";

    /// <summary>The column in the row's own file, from 1.</summary>
    public int ColumnInFile => Math.Max(Array.IndexOf(Row.File.Headers, Header), 0) + 1;

    public string Text => Column < Row.Cells.Length ? Row.Cells[Column] : "";
}

/// <summary>A table as people edit it: a folder of CSV files, one for each feature, joined by their headers.</summary>
internal sealed class Sheet
{
    /// <param name="files">In the order of their rows.</param>
    public Sheet(string name, IEnumerable<string> files)
    {
        Name = name;
        var read = files
            .Select(path => (Path: path, Rows: Read(File.ReadAllText(path)).ToList()))
            .Where(file => file.Rows.Count > 0)
            .ToList();
        Files = [.. read.Select(file => new SheetFile(file.Path, file.Rows[0].Cells))];
        Headers = [.. Files.SelectMany(file => file.Headers).Distinct()];
        foreach (var (file, (_, rows)) in Files.Zip(read))
        {
            int[] columns = [.. Headers.Select(header => Array.IndexOf(file.Headers, header))];
            foreach (var (line, cells) in rows.Skip(1).Where(row => row.Cells.Any(cell => cell.Length > 0)))
                Rows.Add(
                    new SheetRow(
                        file,
                        line,
                        [.. columns.Select(column => column >= 0 && column < cells.Length ? cells[column] : "")],
                        cells.Length
                    )
                );
        }
    }

    public string Name { get; }

    public IReadOnlyList<SheetFile> Files { get; }

    public string[] Headers { get; }

    public List<SheetRow> Rows { get; } = [];

    public Cell At(SheetRow row, string header) =>
        new(this, row, Array.IndexOf(Headers, header) is var column and >= 0 ? column : Headers.Length);

    public string Text(SheetRow row, string header) => At(row, header).Text;

    /// <summary>The table in the form that the game reads.</summary>
    public string Export() => SheetText.Write(Headers.Length > 0 ? Headers : ["Empty"], Rows.Select(row => row.Cells));

    private static IEnumerable<(int Line, string[] Cells)> Read(string text)
    {
        var cells = new List<string>();
        var cell = new StringBuilder();
        int line = 1;
        int start = 1;
        bool isQuoted = false;
        for (int i = 0; i < text.Length; i++)
        {
            char c = text[i];
            if (c == '\n')
                line++;
            if (isQuoted)
            {
                if (c != '"')
                    cell.Append(c);
                else if (i + 1 < text.Length && text[i + 1] == '"')
                    cell.Append(text[++i]);
                else
                    isQuoted = false;
            }
            else if (c == '"')
            {
                isQuoted = true;
            }
            else if (c is ',' or '\n')
            {
                cells.Add(cell.ToString());
                cell.Clear();
                if (c == ',')
                    continue;
                yield return (start, [.. cells]);
                cells.Clear();
                start = line;
            }
            else if (c is not '\r' and not '\uFEFF')
            {
                cell.Append(c);
            }
        }
        if (cell.Length > 0 || cells.Count > 0)
            yield return (start, [.. cells, cell.ToString()]);
    }
}
