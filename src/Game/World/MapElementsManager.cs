namespace Zuvivi.Worlds;

/// <summary>The dated dress of the camp: land, chest, ship and advert.</summary>
public sealed partial class MapElementsManager : Component
{
    [Pending] public static DrawnObject? LoadFlyingADTemplate() => null;
    [Pending] public static string DailyQuestTemplateName => "Zevi_Ship";
}
