namespace Zuvivi.Content;

/// <summary>A row of a table.</summary>
[Pending]
public sealed partial class ExcelRow;
