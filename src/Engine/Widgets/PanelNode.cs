namespace Zuvivi.Engine;

/// <summary>The clip region of a panel's widgets, in world space.</summary>
internal readonly record struct PanelArea(Rect Area, Vector2 Soft, bool IsSet)
{
    public PanelArea Within(in PanelArea outer) =>
        !outer.IsSet ? this
        : !IsSet ? outer
        : this with { Area = Area.Intersection(outer.Area) };
}

/// <summary>A panel in the drawing order with the widgets that belong to it.</summary>
internal sealed class PanelNode
{
    private int seenMoves = -1;
    private int seenClip = -1;
    private int seenOuter = -1;
    private int sortingLayer;
    private int orderInLayer;

    public readonly List<Widget> Widgets = [];

    public ClipPanel? Panel { get; private set; }

    public PanelNode? Outer { get; private set; }

    /// <summary>The root that it belongs to; null for widgets that stand in the world.</summary>
    public UiRoot? Root { get; private set; }

    public int Level { get; private set; }

    public int TreeOrder { get; private set; }

    public int ClipChanges { get; private set; }

    public PanelArea Clip { get; private set; }

    public void Begin(ClipPanel? panel, PanelNode? outer, UiRoot? root, int treeOrder)
    {
        (Panel, Outer, Root, TreeOrder) = (panel, outer, root, treeOrder);
        Level = panel is { Depth: not 0 } ? panel.Depth : outer?.Level ?? 0;
        var (layer, order) = (sortingLayer, orderInLayer);
        if (panel is { SortingLayer.Length: > 0 })
            (layer, order) = (SortingLayers.Index(panel.SortingLayer), panel.OrderInLayer);
        else if (outer is not null)
            (layer, order) = (outer.sortingLayer, outer.orderInLayer + (panel?.OrderInLayer ?? 0));
        else
            (layer, order) = (SortingLayers.Index(root is null ? "UI" : "Default"), panel?.OrderInLayer ?? 0);
        if ((layer, order) != (sortingLayer, orderInLayer))
            ClipChanges++;
        (sortingLayer, orderInLayer) = (layer, order);
        seenOuter = -1;
        Widgets.Clear();
    }

    public DrawKey KeyOf(int queue) => new(sortingLayer, orderInLayer, queue, 0);

    /// <summary>Recomputes the clip region if its inputs changed. Outer panels come first.</summary>
    public void RefreshClip()
    {
        int outer = Outer?.ClipChanges ?? 0;
        if (Panel is not { } panel)
        {
            if (outer == seenOuter)
                return;
            seenOuter = outer;
            Take(Outer?.Clip ?? default);
            return;
        }
        if (panel.Object.Moves == seenMoves && panel.ClipChanges == seenClip && outer == seenOuter)
            return;
        _ = panel.Object.ToWorld;
        (seenMoves, seenClip, seenOuter) = (panel.Object.Moves, panel.ClipChanges, outer);
        PanelArea own = default;
        if (panel.Clipping != PanelClip.None)
        {
            Span<Vector3> corners = stackalloc Vector3[4];
            panel.GetWorldCorners(corners);
            var (low, high) = (Vector3.Min(corners[0], corners[2]), Vector3.Max(corners[0], corners[2]));
            var scale = panel.Object.WorldScale;
            var soft = panel.Clipping == PanelClip.Soft ? panel.Softness * new Vector2(MathF.Abs(scale.X), MathF.Abs(scale.Y)) : default;
            own = new PanelArea(Rect.FromCorners(low.X, low.Y, high.X, high.Y), soft, true);
        }
        if (panel.ClipsRenderers)
        {
            var area = panel.Object.GetOrAdd<ClipArea>();
            (area.Offset, area.Size) = (panel.Area.Center, new Vector2(panel.Area.Width, panel.Area.Height));
        }
        Take(own.Within(Outer?.Clip ?? default));
    }

    private void Take(in PanelArea clip)
    {
        if (clip == Clip)
            return;
        Clip = clip;
        ClipChanges++;
    }
}
