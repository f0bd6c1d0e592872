namespace Zuvivi.Worlds;

/// <summary>One page of the level map.</summary>
public sealed class LevelPageData(ExcelRow row)
{
    /// <summary>Levels that have room on it.</summary>
    public int PageCapacity { get; } = row["Level Capacity"];

    public int PageSize { get; } = row["Page Pixel Size"];

    public int PageOffset { get; } = row["Page Offset"];

    public string TemplatePath { get; } = row["Page Template"];

    /// <summary>Where the levels' buttons stand; null when the page doesn't say.</summary>
    public List<Vector3>? BtnLocalPosition { get; } = ReadPlaces(row["Level Local Position"]);

    // "x,y|x,y"
    private static List<Vector3>? ReadPlaces(ExcelCell cell)
    {
        if (!cell.HasValue)
            return null;
        var places = new List<Vector3>();
        foreach (string pair in cell.cellData.Split('|'))
        {
            string[] parts = pair.Split(',');
            places.Add(new Vector3(XmlDataItem.ToInt(parts[0]), XmlDataItem.ToInt(parts[^1]), 0));
        }
        return places;
    }
}
