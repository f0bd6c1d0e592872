namespace Zuvivi.Engine;

/// <summary>Shows a part of a whole by the length of a bar inside a track.</summary>
public class ProgressBar : Component
{
    private float value;
    private int seenTrack;

    // Distances of the full bar from the edges of the track: left, bottom, right, top. Copies of a bar in use need them.
    [Authored]
    private Vector4? margins;

    /// <summary>From 0 to 1.</summary>
    [Authored]
    public float Value
    {
        get => value;
        set
        {
            value = float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1);
            if (this.value == value)
                return;
            this.value = value;
            Show();
        }
    }

    /// <summary>The bar: it is stretched from its left end, or filled when it is a filled sprite. As authored it is full.</summary>
    [Authored]
    public Widget? Bar { get; set; }

    /// <summary>Moves with the end of the bar.</summary>
    [Authored(Optional = true)]
    public SceneObject? Handle { get; set; }

    [Authored]
    public bool IsVertical { get; set; }

    /// <summary>The full bar in the space of this object. It follows the size of the widget there.</summary>
    internal Rect Whole
    {
        get
        {
            var track = Track?.Area ?? default;
            if (margins is null && Bar.OrNone() is { } bar)
            {
                var full = Corner.Convert(bar.Object, bar.Area, Object);
                margins = new Vector4(full.X - track.X, full.Y - track.Y, track.Right - full.Right, track.Top - full.Top);
            }
            var room = margins ?? default;
            return Rect.FromCorners(track.X + room.X, track.Y + room.Y, track.Right - room.Z, track.Top - room.W);
        }
    }

    private Widget? Track => Object.Get<Widget>();

    protected override void OnCreated()
    {
        _ = Whole;
        seenTrack = Track?.SizeChanges ?? 0;
        Show();
    }

    protected override void OnLateFrame()
    {
        if (Track is not { } track || track.SizeChanges == seenTrack)
            return;
        seenTrack = track.SizeChanges;
        Show();
    }

    private void Show()
    {
        if (!IsCreated)
            return;
        var full = Whole;
        if (Bar.OrNone() is SpriteWidget { Kind: SpriteKind.Filled } filled)
            filled.Fill = value;
        else if (Bar.OrNone() is { } bar)
            Stretch(bar, full);
        if (Handle.OrNone() is { } handle)
            handle.LocalPosition = IsVertical
                ? handle.LocalPosition with
                {
                    Y = full.Y + full.Height * value,
                }
                : handle.LocalPosition with
                {
                    X = full.X + full.Width * value,
                };
    }

    // A short bar stays as long as it is thick, or its round ends would be squeezed.
    private void Stretch(Widget bar, Rect full)
    {
        float length = IsVertical ? full.Height : full.Width;
        float thickness = IsVertical ? full.Width : full.Height;
        float shown = value <= 0 ? 0 : Math.Max(length * value, Math.Min(thickness, length));
        bar.Size = IsVertical ? new Vector2(full.Width, shown) : new Vector2(shown, full.Height);
        var corner = new Vector2(full.X, full.Y) + bar.Pivot * bar.Size;
        bar.Object.LocalPosition =
            bar.Object.Parent == Object
                ? new Vector3(corner, bar.Object.LocalPosition.Z)
                : bar.Object.Parent!.PointToLocal(Object.PointToWorld(new Vector3(corner, 0)));
    }
}
