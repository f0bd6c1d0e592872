namespace Zuvivi.Hud;

/// <summary>Lets the land be seen through its widget while the player drags an item or the view.</summary>
public sealed class FadeDuringDrag : Component
{
    private const float Faded = 0.25f;
    private const float AlphaPerSecond = 4;

    // Pictures of items are no widgets, and don't fade with theirs.
    private readonly List<(Renderer Picture, Color Color)> pictures = [];
    private Widget widget = null!;

    protected override void OnCreated() => widget = Get<Widget>()!;

    protected override void OnFrame()
    {
        float to = MasterObjectMover.IsDraggingObject() || CameraManager.Instance is { CameraBeingDragged: true } ? Faded : 1;
        if (widget.Alpha == to)
            return;
        if (widget.Alpha == 1)
            pictures.AddRange(Object.GetAllBelow<Renderer>().Select(static picture => (picture, picture.Color)));
        float step = AlphaPerSecond * Session.Clock.UnscaledFrameTime;
        widget.Alpha = widget.Alpha < to ? Math.Min(widget.Alpha + step, to) : Math.Max(widget.Alpha - step, to);
        foreach (var (picture, color) in pictures)
            if (picture.Exists())
                picture.Color = color with { A = color.A * widget.Alpha };
        if (widget.Alpha == 1)
            pictures.Clear();
    }
}
