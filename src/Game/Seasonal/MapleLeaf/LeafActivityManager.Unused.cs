namespace Zuvivi.Seasonal;

// The game itself doesn't call these.
public sealed partial class LeafActivityManager
{
    public static string GetDefaultConfigData() => """{"show":true}""";

    public string CurActivityTypeString() => "Maple_" + CurActivityType;
}
