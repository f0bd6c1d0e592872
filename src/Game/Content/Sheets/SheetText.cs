using System.Text;

namespace Zuvivi.Content;

/// <summary>Writes the text of a sheet as <see cref="ExcelTextDatabase"/> reads it, still in clear.</summary>
internal static class SheetText
{
    private const string LineEnd = "\r\n";

    public static string Write(IReadOnlyList<string> headers, IEnumerable<IReadOnlyList<string>> rows)
    {
        var text = new StringBuilder();
        Line(ExcelTextDatabase.K_TOKEN_NUM_COLUMNS, headers.Count);
        foreach (string header in headers)
            text.Append(header).Append(LineEnd);
        int number = 1;
        foreach (var row in rows)
        {
            // The headers stand in the first row of the table that people edit.
            Line(ExcelTextDatabase.K_TOKEN_ROW_NUMBER, ++number);
            int empty = 0;
            foreach (string cell in row.Take(headers.Count))
            {
                if (cell.Length == 0)
                {
                    empty++;
                    continue;
                }
                End();
                string[] lines = cell.ReplaceLineEndings("\n").Split('\n');
                if (lines.Length > 1)
                    Line(ExcelTextDatabase.K_TOKEN_DATA_MULTILINE, lines.Length);
                else
                    text.Append(ExcelTextDatabase.K_TOKEN_DATA);
                foreach (string line in lines)
                    text.Append(line).Append(LineEnd);
            }
            empty += Math.Max(0, headers.Count - row.Count);
            End();

            void End()
            {
                if (empty > 0)
                    Line(ExcelTextDatabase.K_TOKEN_EMPTY_CELL_COUNT, empty);
                empty = 0;
            }
        }
        return text.ToString();

        void Line(string token, int count) => text.Append(token).Append(count).Append(LineEnd);
    }
}
