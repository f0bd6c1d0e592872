namespace Zuvivi.Presentation;

public partial class FloatingTips
{
    [Pending] public static FloatingTips? CreateInfoTips(string template, Vector3 location, bool harvestEnable, int harvestLeft, bool fullHarvest) => null;
    [Pending] public void Hide() => Object.Destroy();
}
