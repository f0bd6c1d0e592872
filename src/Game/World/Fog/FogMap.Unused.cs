namespace Zuvivi.Worlds;

// The game itself doesn't call these.
public sealed partial class FogMap
{
    public static bool IsPremiumCell(int xCell, int yCell) => premiumCellPosition.Contains((xCell, yCell));
}
