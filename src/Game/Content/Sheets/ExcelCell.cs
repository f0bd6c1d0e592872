using System.Globalization;

namespace Zuvivi.Content;

/// <summary>
/// One cell of a table: its text, and typed reads that never throw. What doesn't parse is reported with the column's
/// header and reads as nothing.
/// </summary>
public readonly struct ExcelCell(string? text, string? columnHeader = null)
{
    /// <summary>Parts of a list or range stand between these.</summary>
    public const char k_splitListChars = ',';

    private readonly string? text = text;
    private readonly string? header = columnHeader;

    [Names(ContentKind.Mixed)]
    public string cellData => text ?? "";

    public string ColumnHeader => header ?? "(unknown)";

    public bool HasValue => !string.IsNullOrEmpty(text);

    public static implicit operator int(ExcelCell cell) => cell.Int32();

    public static implicit operator float(ExcelCell cell) => cell.Float();

    public static implicit operator bool(ExcelCell cell) => cell.Bool();

    public static implicit operator string(ExcelCell cell) => cell.cellData;

    public static implicit operator string[]?(ExcelCell cell) => cell.StringArray();

    public static implicit operator RangeI?(ExcelCell cell) => cell.RangeI();

    public static implicit operator RangeF?(ExcelCell cell) => cell.RangeF();

    public string String() => cellData;

    public string StringNoSpaces() => cellData.Replace(" ", "", StringComparison.Ordinal);

    public override string ToString() => cellData;

    public int Int32() => HasValue ? Read("Int32", "an Int32", ToInt) : 0;

    public float Float() => HasValue ? Read("Float", "a float", ToFloat) : 0;

    /// <summary>True for x, true, t and 1.</summary>
    public bool Bool() =>
        text is "x" or "X" or "1"
        || text is not null
            && (text.Equals("true", StringComparison.OrdinalIgnoreCase) || text.Equals("t", StringComparison.OrdinalIgnoreCase));

    /// <summary>The parts between commas, trimmed; null for an empty cell.</summary>
    public string[]? StringArray() => HasValue ? text!.Split(k_splitListChars, StringSplitOptions.TrimEntries) : null;

    /// <summary>"2,9" is 2 to 9, "5" is 5 to 5; null for an empty cell.</summary>
    public RangeI? RangeI() =>
        Parts("RangeI", ".  Under row ") is { } parts
            ? Read("RangeI", "a RangeI", _ => new RangeI(ToInt(parts[0]), ToInt(parts[^1])))
            : null;

    public RangeF? RangeF() =>
        Parts("RangeF", ". Under row ") is { } parts
            ? Read("RangeF", "a RangeF", _ => new RangeF(ToFloat(parts[0]), ToFloat(parts[^1])))
            : null;

    /// <summary>The value of that name.</summary>
    public T Enum<T>()
        where T : struct, Enum => UExt.EnumOf<T>(cellData);

    private static int ToInt(string number) => int.Parse(number, NumberStyles.Integer, CultureInfo.InvariantCulture);

    private static float ToFloat(string number) =>
        float.Parse(number, NumberStyles.Float | NumberStyles.AllowThousands, CultureInfo.InvariantCulture);

    private T? Read<T>(string operation, string wanted, Func<string, T> convert)
    {
        try
        {
            return convert(text!);
        }
        catch (Exception e) when (e is FormatException or OverflowException)
        {
            MyDebug.LogErrorSp(e, $"{Trouble(operation)}{wanted} under row {ColumnHeader}.", [cellData, ColumnHeader]);
            return default;
        }
    }

    private string[]? Parts(string range, string place)
    {
        if (!HasValue)
            return null;
        string[] parts = text!.Split(k_splitListChars);
        if (parts.Length <= 2)
            return parts;
        MyDebug.LogErrorSp(
            $"{Trouble(range)}a {range}. This expects 1 or 2 numbers, but it got {parts.Length}{place}{ColumnHeader}.",
            [cellData, ColumnHeader]
        );
        return null;
    }

    private string Trouble(string operation) => $"Error in ExcelCell::{operation}(). Trying to convert:\n\n   {cellData}\n\n...to ";
}
