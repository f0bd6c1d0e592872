namespace Zuvivi.Tutorial;

/// <summary>Switches its object's hit area off while the pointer is strictly inside a rectangle of the screen.</summary>
public sealed class UI_RayIgnore : Component
{
    private (float Left, float Right, float Top, float Bottom) zone;
    private bool enable;

    public void SetEnable(bool flag) => enable = flag;

    public bool CatchesTouchAt(Vector2 pixel) =>
        !(enable && pixel.X > zone.Left && pixel.X < zone.Right && pixel.Y > zone.Bottom && pixel.Y < zone.Top);

    protected override void OnFrame() => Get<HitArea>()!.Enabled = CatchesTouchAt(Input.Pointer);

    public void SetNotIgnoreScreenZone(float left, float right, float top, float bottom) =>
        (zone, enable) = ((left, right, top, bottom), true);
}
