namespace Zuvivi.Shop;

/// <summary>Gems on so many days, as older games sold them.</summary>
public partial class DailyPass
{
    [Pending] public static SaveData_DailyPass? GetSaveDataObject() => null;
    [Pending] public static void InitFromSaveData(SaveData_DailyPass record) { }
}
