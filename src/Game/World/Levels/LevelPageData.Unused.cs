namespace Zuvivi.Worlds;

// The game itself doesn't call these.
public sealed partial class LevelPageData
{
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
