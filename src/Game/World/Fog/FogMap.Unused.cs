namespace Zuvivi.Worlds;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class FogMap
{
    public static bool IsPremiumCell(int xCell, int yCell) => premiumCellPosition.Contains((xCell, yCell));
}
