namespace Zuvivi.Presentation;

/// <summary>
/// A light on the cell under the pointer. A thing in the hand shows itself where it goes, which may be the cell beside: the light stays
/// away until the hand has moved on.
/// </summary>
public sealed class PointedCell : Component
{
    private const float PixelsToMoveOn = 12;

    private Vector2? droppedAt;

    [SharesLife]
    private SpriteRenderer? light;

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

    private Cell? Find()
    {
        if (MasterObjectMover.IsDraggingObject())
            droppedAt = Input.Pointer;
        else if (droppedAt is { } place && Vector2.Distance(place, Input.Pointer) > PixelsToMoveOn)
            droppedAt = null;
        if (
            Input.UsesTouch
            || Touches.IsOverUi
            || droppedAt is not null
            || Camera.Main is not { } camera
            || Board.Instance is not { } board
        )
            return null;
        var at = camera.ScreenToWorld(Input.Pointer);
        return board.GetCell(at.X, at.Y) is { Fogged: false } cell ? cell : null;
    }
}
