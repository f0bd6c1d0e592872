namespace Zuvivi.Worlds;

/// <summary>The water around the board's land, with pale bands along its shore.</summary>
public sealed class Sea : Component
{
    private const int PixelsPerUnit = 8;

    // The farthest that the camera sees beyond the last cell, on the widest screen.
    private static readonly Vector2 room = new(22, 11);

    private readonly Material water = new("Water", ShaderKind.Water);
    private SpriteRenderer? surface;
    private int knownCells;

    protected override void OnFrame()
    {
        water.SetFloat("u_time", (float)Session.Clock.GameTime);
        if (Board.Instance is { AllCells.Count: > 0 } board && board.AllCells.Count != knownCells)
            Surround(board);
    }

    private void Surround(Board board)
    {
        knownCells = board.AllCells.Count;
        var shore = board.AllCells.Where(static cell => cell.m_left is null || cell.m_right is null || cell.m_up is null || cell.m_down is null);
        Vector2 low = new(float.MaxValue), high = new(float.MinValue);
        foreach (var cell in board.AllCells)
            (low, high) = (Vector2.Min(low, cell.Center), Vector2.Max(high, cell.Center));
        (low, high) = (low - room, high + room);
        var area = new Rect(low.X, low.Y, high.X - low.X, high.Y - low.Y);

        var old = surface?.Sprite;
        var map = ShoreMap.Make("Shore", area, shore.Select(Outline), PixelsPerUnit);
        surface ??= new SceneObject("Water", Object).Add<SpriteRenderer>();
        surface.SharedMaterial = water;
        surface.SortingLayer = "Background";
        surface.Sprite = Sprite.Whole(map, PixelsPerUnit);
        surface.Object.Position = new Vector3(area.Center, high.Y);
        old?.Texture.Dispose();
    }

    private static Corners Outline(Cell cell)
    {
        int x = cell.m_xIndex, y = cell.m_yIndex;
        return new Corners(Board.MapGridToWorld(x, y), Board.MapGridToWorld(x + 1, y), Board.MapGridToWorld(x + 1, y + 1), Board.MapGridToWorld(x, y + 1));
    }
}
