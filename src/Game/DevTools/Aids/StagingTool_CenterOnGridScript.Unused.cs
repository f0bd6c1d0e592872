namespace Zuvivi.DevTools;

// The game itself doesn't call these.
public sealed partial class StagingTool_CenterOnGridScript
{
    public void SnapToGameGrid()
    {
        var grid = Board.MapWorldToGrid(new Vector2(X, Y));
        Position = new Vector3(Board.MapGridToWorld(Snap(grid.X, m_tilesWide), Snap(grid.Y, m_tilesDeep)), Z);
    }
}
