using System.Globalization;

namespace Zuvivi.Content;

/// <summary>The same rows and cells as <see cref="ExcelTextDatabase"/>, read from a sheet of a workbook saved as XML.</summary>
public sealed class ExcelXMLDatabase
{
    public ExcelXMLDatabase(string resourceName, string sheetName)
    {
        SheetName = sheetName;
        try
        {
            var sheet = new LoadedXmlData(resourceName, isEncry: false)
                .Data.GetFirstElementWithName("Workbook")
                ?.GetElementsWithName("Worksheet")
                .FirstOrDefault(sheet => sheet.Attribute("ss:Name") == sheetName);
            if (sheet?.GetFirstElementWithName("Table")?.GetElementsWithName("Row") is not { Count: > 0 } rows)
                return;
            var columns = new SheetColumns(
                rows[0].GetElementsWithName("Cell").Select(cell => Header(cell.GetFirstElementWithName("Data")))
            );
            foreach (var row in rows.Skip(1).Where(row => row.GetFirstElementWithName("Cell") is not null))
                Rows.Add(new ExcelRow(columns, Texts(row, columns.Headers.Length), sheetName));
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, "Error trying to load xmlData file: \n" + resourceName);
        }
    }

    public string SheetName { get; }

    public List<ExcelRow> Rows { get; } = [];

    public UberDictionary<string, ExcelCell> GetTwoColumnDictionary(string column1, string column2) =>
        ExcelTextDatabase.TwoColumns(Rows, column1, column2, "ExcelXMLDatabase::GetTwoColumnDictionary()");

    private static string Header(XmlDataItem? data)
    {
        string header = data?.Text ?? "";
        if (data?.Attribute("ss:Type") != "String")
            MyDebug.LogErrorSp("Trouble parsing Excel XML sheet. Found non-string header:\n" + header);
        return header;
    }

    /// <summary>A row leaves out empty cells; the next one then tells its column.</summary>
    private static string?[] Texts(XmlDataItem row, int count)
    {
        var texts = new string?[count];
        int column = 0;
        foreach (var cell in row.GetElementsWithName("Cell"))
        {
            if (cell.Attribute("ss:Index") is { } index)
                column = int.Parse(index, CultureInfo.InvariantCulture) - 1;
            texts[column++] = cell.GetTextFromFirstElementWithName("Data");
        }
        return texts;
    }
}
