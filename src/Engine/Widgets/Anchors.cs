using System.Globalization;

namespace Zuvivi.Engine;

/// <summary>One anchored edge: a relative position across the target, from 0 to 1, plus an offset in units.</summary>
public readonly record struct AnchorEdge(float Part, float Offset)
{
    /// <summary>Reads "1-20", "0.5" or "." for none.</summary>
    public static AnchorEdge? Read(string text)
    {
        if (text == ".")
            return null;
        int sign = text.AsSpan(1).IndexOfAny('+', '-') + 1;
        var part = sign > 0 ? text.AsSpan(0, sign) : text;
        var offset = sign > 0 ? text.AsSpan(sign) : "0";
        if (
            !float.TryParse(part, CultureInfo.InvariantCulture, out float from)
            || !float.TryParse(offset, CultureInfo.InvariantCulture, out float by)
        )
            throw new FormatException(
                $"\"{text}\" is no anchored edge: write a part from 0 to 1 and units, as in 1-20, or a point for none."
            );
        return new AnchorEdge(from, by);
    }
}

/// <summary>The anchored edges of a widget; null for one that isn't anchored.</summary>
public readonly record struct AnchorEdges(AnchorEdge? Left, AnchorEdge? Right, AnchorEdge? Bottom, AnchorEdge? Top)
{
    internal bool IsSet => Left is not null || Right is not null || Bottom is not null || Top is not null;

    /// <summary>Reads left, right, bottom and top edge, or nothing for none.</summary>
    public static AnchorEdges Read(string edges) =>
        edges.Split(' ', StringSplitOptions.RemoveEmptyEntries) switch
        {
            [] => default,
            [var left, var right, var bottom, var top] => new(
                AnchorEdge.Read(left),
                AnchorEdge.Read(right),
                AnchorEdge.Read(bottom),
                AnchorEdge.Read(top)
            ),
            _ => throw new FormatException($"\"{edges}\" must tell four edges: left, right, bottom, top."),
        };
}

/// <summary>
/// Keeps edges of a widget at edges of a target: another widget or panel; by default the nearest one above, and the
/// screen where there is none. With both edges of a direction the widget stretches, with one it only moves.
/// </summary>
public sealed class Anchors
{
    private readonly Widget widget;
    private (int, int, int, int, int) seen;

    internal Anchors(Widget widget) => this.widget = widget;

    public SceneObject? Target
    {
        get;
        set => Set(ref field, value);
    }

    public AnchorEdges Edges
    {
        get;
        set => Set(ref field, value);
    }

    internal bool IsSet => Edges.IsSet;

    /// <summary>Puts all four edges at those of a target, that many units outside or, below 0, inside.</summary>
    public void Surround(SceneObject? target, float by = 0)
    {
        Target = target;
        var (low, high) = (new AnchorEdge(0, -by), new AnchorEdge(1, by));
        Edges = new AnchorEdges(low, high, low, high);
    }

    public void Clear() => Edges = default;

    /// <summary>Brings the widget to its place now. True when it moved.</summary>
    public bool Update()
    {
        if (!IsSet || widget.Object is not { } place)
            return false;
        var target = Target.OrNone() ?? FrameOf(place);
        if (target is null)
            return false;
        var panel = target.Get<ClipPanel>();
        var other = target.Get<Widget>();
        var now = (
            target.Moves,
            place.Parent?.Moves ?? 0,
            (other?.SizeChanges ?? 0) + (panel?.ClipChanges ?? 0),
            widget.SizeChanges,
            Screen.Width << 16 ^ Screen.Height
        );
        if (now == seen)
            return false;

        var root = target.Get<UiRoot>();
        var area = panel is { Clipping: not PanelClip.None } ? panel.Area : other?.Area ?? root?.Area ?? panel?.Area ?? default;
        if (place.Parent is { } parent && parent != target)
            area = Corner.Convert(target, area, parent);

        var (size, pivot, at) = (widget.Size, widget.Pivot, place.LocalPosition);
        var scale = place.LocalScale;
        (at.X, size.X) = Fit(Edges.Left, Edges.Right, area.X, area.Width, at.X, size.X, pivot.X, scale.X);
        (at.Y, size.Y) = Fit(Edges.Bottom, Edges.Top, area.Y, area.Height, at.Y, size.Y, pivot.Y, scale.Y);
        bool moved = at != place.LocalPosition || size != widget.Size;
        place.LocalPosition = at;
        widget.Size = size;
        _ = target.ToWorld;
        _ = place.Parent?.ToWorld;
        seen = (
            target.Moves,
            place.Parent?.Moves ?? 0,
            (other?.SizeChanges ?? 0) + (panel?.ClipChanges ?? 0),
            widget.SizeChanges,
            Screen.Width << 16 ^ Screen.Height
        );
        return moved;
    }

    private static SceneObject? FrameOf(SceneObject place)
    {
        for (var at = place.Parent; at is not null; at = at.Parent)
        // Called each frame, so it must not allocate an enumerator.
        for (int i = 0; i < at.Components.Count; i++)
            if (at.Components[i] is Widget or UiRoot or ClipPanel { Clipping: not PanelClip.None })
                return at;
        return null;
    }

    private static (float At, float Size) Fit(
        AnchorEdge? low,
        AnchorEdge? high,
        float from,
        float length,
        float at,
        float size,
        float pivot,
        float scale
    )
    {
        if (scale == 0 || low is null && high is null)
            return (at, size);
        float first = low is { } a ? from + length * a.Part + a.Offset : 0;
        float last = high is { } b ? from + length * b.Part + b.Offset : 0;
        if (low is not null && high is not null)
            size = Math.Max(0, (last - first) / scale);
        else if (low is null)
            first = last - size * scale;
        return (first + size * scale * pivot, size);
    }

    private void Set<T>(ref T field, T value)
    {
        field = value;
        seen = default;
        UiLayout.Anchor(widget, IsSet);
    }
}
