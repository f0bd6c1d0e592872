namespace Zuvivi.Ads;

public static partial class InnerMetrics
{
    [Pending] public static SaveData_InnerMetrics GetSaveDataObject() => new();
}
