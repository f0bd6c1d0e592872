namespace Zuvivi.Engine;

/// <summary>How a panel treats what reaches over its area.</summary>
public enum PanelClip
{
    None,
    Hard,

    /// <summary>It fades out towards the edges.</summary>
    Soft,
}

/// <summary>
/// Keeps the widgets below it together in the order, fades them, and can hide what reaches over its area. The area is
/// told by a middle and a size in the panel's units, plus an offset that scrolling changes.
/// </summary>
public sealed class ClipPanel : Component, IFading
{
    private int seenAlpha = -1;
    private float finalAlpha = 1;

    /// <summary>
    /// 0 leaves the panel in its place in the tree: over the widgets of the panel that it belongs to. Any other number
    /// lifts it, with what is below it, over all panels of lower numbers, wherever they stand.
    /// </summary>
    [Authored]
    public int Depth
    {
        get;
        set => SetOrder(ref field, value);
    }

    [Authored]
    public float Alpha
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            UiLayout.MarkAlphaChanged();
        }
    } = 1;

    [Authored]
    public PanelClip Clipping
    {
        get;
        set => SetClip(ref field, value);
    }

    /// <summary>Width and height of the area.</summary>
    [Authored]
    public Vector2 ClipSize
    {
        get;
        set => SetClip(ref field, value);
    } = new(300, 300);

    [Authored]
    public Vector2 ClipCenter
    {
        get;
        set => SetClip(ref field, value);
    }

    /// <summary>How far scrolling has moved the area against the panel's own place.</summary>
    public Vector2 ClipOffset
    {
        get;
        set
        {
            if (field == value)
                return;
            SetClip(ref field, value);
            ClipMoved?.Invoke(this);
        }
    }

    /// <summary>Width of the soft edges.</summary>
    [Authored]
    public Vector2 Softness
    {
        get;
        set => SetClip(ref field, value);
    } = new(10, 10);

    /// <summary>Sorting layer of its widgets. In a user interface they share "Default" with live things, so that queue numbers decide.</summary>
    [Authored]
    public string SortingLayer
    {
        get;
        set => SetOrder(ref field, value);
    } = "";

    [Authored]
    public int OrderInLayer
    {
        get;
        set => SetOrder(ref field, value);
    }

    /// <summary>Hides also what live things and particles below it show outside the area.</summary>
    [Authored]
    public bool ClipsRenderers
    {
        get;
        set => SetClip(ref field, value);
    }

    /// <summary>Called when scrolling has moved the area. There is one listener; a new one replaces it.</summary>
    public Action<ClipPanel>? ClipMoved { get; set; }

    /// <summary>The area in the panel's units: middle x and y, width, height.</summary>
    public Vector4 ClipRegion => new(ClipCenter + ClipOffset, ClipSize.X, ClipSize.Y);

    /// <summary>The area as a rectangle; without clipping, that of the widget on the same object or of the whole root.</summary>
    public Rect Area
    {
        get
        {
            if (Clipping != PanelClip.None)
                return new Rect(
                    ClipCenter.X + ClipOffset.X - ClipSize.X / 2,
                    ClipCenter.Y + ClipOffset.Y - ClipSize.Y / 2,
                    ClipSize.X,
                    ClipSize.Y
                );
            if (Object.Get<Widget>() is { } widget)
                return widget.Area;
            var root = Object.GetAbove<UiRoot>();
            return root is null ? new Rect(ClipCenter.X - ClipSize.X / 2, ClipCenter.Y - ClipSize.Y / 2, ClipSize.X, ClipSize.Y)
                : root.Object == Object ? root.Area
                : Corner.Convert(root.Object, root.Area, Object);
        }
    }

    internal PanelNode Node { get; } = new();

    internal IFading? Fades { get; set; }

    internal int ClipChanges { get; private set; }

    /// <summary>Sets the area without its offset, by its middle and size.</summary>
    public void SetRect(float x, float y, float width, float height)
    {
        ClipCenter = new Vector2(x, y);
        ClipSize = new Vector2(width, height);
    }

    /// <summary>Lower left, upper left, upper right, lower right corner of the area in the world.</summary>
    public void GetWorldCorners(Span<Vector3> corners) => Corner.ToWorld(Object, Area, corners);

    float IFading.AlphaNow()
    {
        int now = UiLayout.AlphaChanges;
        if (seenAlpha != now)
        {
            finalAlpha = Alpha * (Fades?.AlphaNow() ?? 1);
            seenAlpha = now;
        }
        return finalAlpha;
    }

    protected override void OnEnabled() => UiLayout.MarkOrderChanged();

    protected override void OnDisabled() => UiLayout.MarkOrderChanged();

    private static void SetOrder<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        UiLayout.MarkOrderChanged();
    }

    private void SetClip<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        ClipChanges++;
    }
}
