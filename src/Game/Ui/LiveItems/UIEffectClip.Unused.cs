namespace Zuvivi.Ui;

/// <summary>Clips the live items below it to the frame above it. The frame is read once.</summary>
public sealed class UIEffectClip : Component
{
    protected override void OnStarted()
    {
        if (Object.Parent is not { } frame || frame.Get<HitArea>() is not { } area)
            return;
        var clip = Object.GetOrAdd<ClipArea>();
        var low = Object.PointToLocal(frame.PointToWorld(new Vector3(area.Area.X, area.Area.Y, 0)));
        var high = Object.PointToLocal(frame.PointToWorld(new Vector3(area.Area.Right, area.Area.Top, 0)));
        (clip.Offset, clip.Size) = (new Vector2(low.X + high.X, low.Y + high.Y) / 2, new Vector2(high.X - low.X, high.Y - low.Y));
        clip.Radius = area.Radius > 0 ? clip.Size.X / 2 : 0;
    }
}
