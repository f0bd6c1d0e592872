namespace Zuvivi.Worlds;

/// <summary>A light on the cell under the pointer. A thing in the hand shows itself where it goes, which may be the cell beside.</summary>
public sealed class PointedCell : Component
{
    [SharesLife] private SpriteRenderer? light;

    protected override void OnCreated() => light = Object.Get<SpriteRenderer>();

    protected override void OnLateFrame()
    {
        if (light is null)
            return;
        var cell = Find();
        light.Visible = cell is not null;
        if (cell is not null)
            Object.Position = cell.Object.Position;
    }

    private static Cell? Find()
    {
        if (Input.UsesTouch || Touches.IsOverUi || MasterObjectMover.IsDraggingObject() || Camera.Main is not { } camera || Board.Instance is not { } board)
            return null;
        var at = camera.ScreenToWorld(Input.Pointer);
        return board.GetCell(at.X, at.Y) is { Fogged: false } cell ? cell : null;
    }
}
