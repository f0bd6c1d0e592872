namespace Zuvivi.Worlds;

/// <summary>The camp's theme between two dates.</summary>
public sealed record MapElementsData
{
    public int startTimeMonth { get; init; } = 1;

    public int startTimeDay { get; init; } = 1;

    public int endTimeMonth { get; init; } = 1;

    /// <summary>The first day after it.</summary>
    public int endTimeDay { get; init; } = 1;

    public string MapTemplate { get; init; } = "BG_Level_Home_Ex_Root";

    public string DailyChestTemplate { get; init; } = "SceneHome_DailyTimeBox";

    public string DailyQuestTemplate { get; init; } = "SceneWorld_AirShop";

    public string FlyingADTemplate { get; init; } = "Element_FlyingAd";

    public SceneObject? MapleTree { get; init; }

    public string Cell_Common_0 { get; init; } = "Cell_Grass_Dark";

    public string Cell_Common_1 { get; init; } = "Cell_Grass_Light";

    public string Cell_Premiun_0 { get; init; } = "Cell_Dirt_MottledBrown";

    public string Cell_Premiun_1 { get; init; } = "Cell_Dirt_LightBrown";

    public string Cell_Leaf_0 { get; init; } = "Cell_Orange_Dark";

    public string Cell_Leaf_1 { get; init; } = "Cell_Orange_Light";

    public static MapElementsData Read(ExcelRow row)
    {
        var everyday = new MapElementsData();
        return new()
        {
            startTimeMonth = row["Start Month"],
            startTimeDay = row["Start Day"],
            endTimeMonth = row["End Month"],
            endTimeDay = row["End Day"],
            MapTemplate = Or("Map Template", everyday.MapTemplate),
            Cell_Common_0 = Or("Light Land", everyday.Cell_Common_0),
            Cell_Common_1 = Or("Dark Land", everyday.Cell_Common_1),
        };

        string Or(string column, string usual) => row[column].HasValue ? row[column] : usual;
    }

    /// <summary>Whether a local date lies in the time, which may reach over New Year.</summary>
    public bool Contains(DateTime now)
    {
        bool wraps = endTimeMonth < startTimeMonth || endTimeMonth == startTimeMonth && startTimeDay >= endTimeDay;
        return IsWithin(now.Year) || wraps && IsWithin(now.Year - 1);

        bool IsWithin(int year) =>
            TryMake(year, startTimeMonth, startTimeDay) is { } start
            && TryMake(wraps ? year + 1 : year, endTimeMonth, endTimeDay) is { } end
            && start <= now
            && now < end;
    }

    private static DateTime? TryMake(int year, int month, int day) =>
        month is >= 1 and <= 12 && day >= 1 && day <= DateTime.DaysInMonth(year, month) ? new DateTime(year, month, day) : null;
}
