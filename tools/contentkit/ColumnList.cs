namespace Zuvivi.Tools.Contents;

/// <summary>The columns that each sheet can have, and what their cells hold: the file tables/columns.txt.</summary>
internal sealed class ColumnList
{
    private readonly Dictionary<string, Dictionary<string, string>> sheets = new(StringComparer.Ordinal);
    private readonly Dictionary<(string Sheet, string Column), string> owners = [];

    public ColumnList(string path)
    {
        string[] names = [];
        foreach (string line in File.ReadLines(path))
        {
            if (line.Length == 0 || line[0] == '#')
                continue;
            if (line[0] != ' ')
            {
                names = line.Split(", ");
                foreach (string name in names)
                    sheets[name] = new Dictionary<string, string>(StringComparer.Ordinal);
                continue;
            }
            string entry = line.Split("  // ")[0].Trim();
            foreach (string name in names)
            {
                Add(sheets[name], entry);
                foreach (string column in sheets[name].Keys)
                    owners.TryAdd(
                        (name, column),
                        entry.StartsWith("+ ", StringComparison.Ordinal) ? OwnerOf(entry[2..], column) : names[0]
                    );
            }
        }
    }

    public IReadOnlyCollection<string> Sheets => sheets.Keys;

    /// <summary>The kinds of cells by column; a column "*" stands for any other.</summary>
    public IReadOnlyDictionary<string, string>? Of(string sheet) => sheets.GetValueOrDefault(sheet);

    /// <summary>The first of the sheets under which columns.txt lists the column.</summary>
    public string OwnerOf(string sheet, string column) => owners[(sheet, column)];

    private void Add(Dictionary<string, string> columns, string entry)
    {
        if (entry.StartsWith("+ ", StringComparison.Ordinal))
        {
            foreach (var (name, kind) in sheets[entry[2..]])
                columns[name] = kind;
            return;
        }
        int end = entry.LastIndexOf(": ", StringComparison.Ordinal);
        string column = entry[..end];
        string what = entry[(end + 2)..];
        if (
            column.Split(" to ") is [var first, var last]
            && int.TryParse(last[LettersOf(last)..], out int count)
            && LettersOf(first) < first.Length
        )
        {
            for (int i = 1; i <= count; i++)
                columns[first[..LettersOf(first)] + i] = what;
            return;
        }
        columns[column.TrimEnd('!')] = what + (column.EndsWith('!') ? "!" : "");
    }

    private static int LettersOf(string name) => name.AsSpan().TrimEnd("0123456789").Length;
}
