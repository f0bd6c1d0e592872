namespace Zuvivi.Seasonal;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class LeafActivityManager
{
    public static string GetDefaultConfigData() => """{"show":true}""";

    public string CurActivityTypeString() => "Maple_" + CurActivityType;
}
