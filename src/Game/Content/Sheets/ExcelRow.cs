using System.Text;

namespace Zuvivi.Content;

/// <summary>One row of a table: its cells by the headers of the sheet it came from.</summary>
public sealed class ExcelRow
{
    private readonly SheetColumns columns;
    private readonly string?[] texts;

    /// <param name="texts">The cells from the first column on; what is missing at the end is empty.</param>
    internal ExcelRow(SheetColumns columns, string?[] texts, string resourceName)
    {
        this.columns = columns;
        this.texts = texts;
        m_resourceName = resourceName;
    }

    /// <summary>The sheet that the row came from.</summary>
    public string m_resourceName { get; }

    /// <summary>All cells, the empty ones too.</summary>
    public UberDictionary<string, ExcelCell> Data
    {
        get
        {
            var data = new UberDictionary<string, ExcelCell>("currentRowData", "ExcelRow::Data");
            foreach (string header in columns.Headers)
                data[header] = this[header];
            return data;
        }
    }

    /// <summary>The cell under a header; an empty one when the sheet has no such column.</summary>
    public ExcelCell this[string header] =>
        columns.Places.TryGetValue(header, out int place) ? new ExcelCell(place < texts.Length ? texts[place] : null, header) : default;

    public bool HasColumn(string header) => columns.Places.ContainsKey(header);

    public bool HasColumnAndHasValue(string header) =>
        columns.Places.TryGetValue(header, out int place) && place < texts.Length && !string.IsNullOrEmpty(texts[place]);

    public override string ToString()
    {
        var text = new StringBuilder();
        foreach (var (header, place) in columns.Places)
            text.Append('[').Append(header.ToUpperInvariant()).Append(": ").Append(place < texts.Length ? texts[place] : "").Append(']');
        return $"({texts.Count(cell => !string.IsNullOrEmpty(cell))} of {columns.Places.Count} filled){text}";
    }
}
