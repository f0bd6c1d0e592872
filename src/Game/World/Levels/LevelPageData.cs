namespace Zuvivi.Worlds;

/// <summary>One page of the level map.</summary>
public sealed partial class LevelPageData(ExcelRow row)
{
    /// <summary>Levels that have room on it.</summary>
    public int PageCapacity { get; } = row["Level Capacity"];

    public int PageSize { get; } = row["Page Pixel Size"];

    public int PageOffset { get; } = row["Page Offset"];

    public string TemplatePath { get; } = row["Page Template"];
}
