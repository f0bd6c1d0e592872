namespace Zuvivi.Hud;

/// <summary>Lets the land be seen through its widget while the player drags an item or the view.</summary>
public sealed class FadeDuringDrag : Component
{
    private const float Faded = 0.25f, AlphaPerSecond = 4;

    private Widget widget = null!;

    protected override void OnCreated() => widget = Get<Widget>()!;

    protected override void OnFrame()
    {
        float to = MasterObjectMover.IsDraggingObject() || CameraManager.Instance is { CameraBeingDragged: true } ? Faded : 1;
        if (widget.Alpha == to)
            return;
        float step = AlphaPerSecond * Session.Clock.UnscaledFrameTime;
        widget.Alpha = widget.Alpha < to ? Math.Min(widget.Alpha + step, to) : Math.Max(widget.Alpha - step, to);
    }
}
