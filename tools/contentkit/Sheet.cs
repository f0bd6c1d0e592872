using System.Text;

namespace Zuvivi.Tools.Contents;

/// <summary>A row of a table as people edit it.</summary>
internal sealed record SheetRow(int Line, string[] Cells);

/// <summary>A cell with its place, so that a fault can point at it.</summary>
internal readonly record struct Cell(Sheet Sheet, SheetRow Row, int Column)
{
    public string Header => Sheet.Headers[Column];

    public string Text => Column < Row.Cells.Length ? Row.Cells[Column] : "";
}

/// <summary>A table as people edit it: a CSV file whose first row holds the headers.</summary>
internal sealed class Sheet
{
    public Sheet(string path)
    {
        Path = path;
        Name = System.IO.Path.GetFileNameWithoutExtension(path);
        var rows = Read(File.ReadAllText(path)).ToList();
        Headers = rows.Count > 0 ? rows[0].Cells : [];
        Rows = rows.Skip(1).Where(row => row.Cells.Any(cell => cell.Length > 0)).ToList();
    }

    public string Path { get; }

    public string Name { get; }

    public string[] Headers { get; }

    public List<SheetRow> Rows { get; }

    public Cell At(SheetRow row, string header) => new(this, row, Array.IndexOf(Headers, header) is var column and >= 0 ? column : Headers.Length);

    public string Text(SheetRow row, string header) => At(row, header).Text;

    /// <summary>The table in the form that the game reads.</summary>
    public string Export() => SheetText.Write(Headers, Rows.Select(row => row.Cells));

    private static IEnumerable<SheetRow> Read(string text)
    {
        var cells = new List<string>();
        var cell = new StringBuilder();
        int line = 1, start = 1;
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
                yield return new SheetRow(start, [.. cells]);
                cells.Clear();
                start = line;
            }
            else if (c is not '\r' and not '\uFEFF')
            {
                cell.Append(c);
            }
        }
        if (cell.Length > 0 || cells.Count > 0)
            yield return new SheetRow(start, [.. cells, cell.ToString()]);
    }
}
