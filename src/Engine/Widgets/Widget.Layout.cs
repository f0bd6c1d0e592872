namespace Zuvivi.Engine;

// The widget's layout state.
public partial class Widget : IFading
{
    private Anchors? anchors;
    private Action<Material>? rendering;
    private bool isStale = true;
    private int seenMoves = -1;
    private int seenTree = -1;
    private int seenClip = -1;
    private int seenAlpha = -1;
    private float alpha = 1;

    /// <summary>The thing that its anchored edges follow; null for the nearest widget above, or the screen.</summary>
    [Authored(Optional = true)]
    public SceneObject? AnchorTo
    {
        get => anchors?.Target;
        set
        {
            if (value is not null || anchors is not null)
                Anchors.Target = value;
        }
    }

    /// <summary>
    /// The anchored edges. Templates write left, right, bottom, top, each a part of the target's length and units to add, or "."
    /// for one that isn't anchored. "0+20 1-20 . 1-10" stretches across with 20 units to spare, 10 under the top.
    /// </summary>
    [Authored]
    public AnchorEdges AnchoredEdges
    {
        get => anchors?.Edges ?? default;
        set
        {
            if (value.IsSet || anchors is not null)
                Anchors.Edges = value;
        }
    }

    internal int SizeChanges { get; private set; }

    internal int LayoutPlace { get; set; } = -1;

    /// <summary>Its depth-first index among all widgets.</summary>
    internal int TreeOrder { get; set; }

    /// <summary>Tells whether the last ordering reached it.</summary>
    internal int OrderStamp { get; set; }

    internal PanelNode? Panel { get; private set; }

    /// <summary>The nearest ancestor that fades it.</summary>
    internal IFading? Fades { get; set; }

    /// <summary>Alpha of everything above it.</summary>
    internal float OuterAlpha => Fades?.AlphaNow() ?? 1;

    internal Anchors? AnchorsOrNone => anchors;

    internal bool IsListenedTo => rendering is not null;

    internal bool HasMovedInTree => seenTree != Object.TreeChanges;

    float IFading.AlphaNow() => AlphaNow();

    private float AlphaNow()
    {
        int now = UiLayout.AlphaChanges;
        if (seenAlpha != now)
        {
            alpha = color.A * (Fades?.AlphaNow() ?? 1);
            seenAlpha = now;
        }
        return alpha;
    }

    /// <summary>Brings the widget, after all above it, to its anchored place now. The frame's layout would do so later.</summary>
    public void TakePlace()
    {
        for (var at = Object.Parent; at is not null; at = at.Parent)
            if (at.Get<Widget>() is { } above)
            {
                above.TakePlace();
                break;
            }
        anchors?.Update();
    }

    internal void Join(PanelNode? panel)
    {
        if (Panel == panel)
            return;
        Panel = panel;
        isStale = true;
    }

    internal void MarkTreeSeen()
    {
        // The layer may be another one, which decides on the cameras that see it.
        isStale |= seenTree != Object.TreeChanges;
        seenTree = Object.TreeChanges;
    }

    internal void SetQueue(int queue)
    {
        if (Queue == queue)
            return;
        Queue = queue;
        isStale = true;
        QueueChanged?.Invoke(queue);
    }

    private float refreshedAlpha = -1;

    /// <summary>Detects changes since the last frame, and marks the quads as stale.</summary>
    internal void Refresh(bool alphaChanged)
    {
        var place = Object;
        if (place.Moves != seenMoves)
        {
            // Reading the position clears the dirty flag, so that further moves are counted.
            _ = place.ToWorld;
            seenMoves = place.Moves;
            isStale = true;
            OnMoved();
        }
        if (Panel is { } panel && panel.ClipChanges != seenClip)
        {
            seenClip = panel.ClipChanges;
            isStale = true;
        }
        if (alphaChanged)
        {
            // Compared with a copy of its own: a child may have updated the cached alpha already.
            isStale |= AlphaNow() != refreshedAlpha;
            refreshedAlpha = alpha;
        }
        if (!isStale)
            return;
        isStale = false;
        drawChanges++;
    }

    /// <summary>Its size may have changed, so widgets anchored to it must be laid out again.</summary>
    private protected void SizeMayChange() => SizeChanges++;

    internal void CallRendering() => rendering?.Invoke(Material);

    /// <summary>It was moved, rotated or scaled since the last frame.</summary>
    private protected virtual void OnMoved() { }
}

/// <summary>A component whose alpha applies to all descendants.</summary>
internal interface IFading
{
    float AlphaNow();
}
