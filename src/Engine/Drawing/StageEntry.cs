namespace Zuvivi.Engine;

/// <summary>The stage's record of one drawable: its quads, sort key and change counter.</summary>
internal sealed class StageEntry(IDrawn thing) : DrawList
{
    private readonly Renderer? renderer = thing as Renderer;
    private int seenChanges;
    private int seenMoves;
    private int seenTree;
    private int seenGroup;
    private int seenClip;
    private bool isNew = true;
    private SortGroup? group;
    private ClipArea? clip;

    public int Place;

    public IDrawn Thing => thing;

    /// <summary>It is drawn from a cached layer.</summary>
    public bool IsKept;

    /// <summary>The last frame in which it changed.</summary>
    public int ChangedAt;

    /// <summary>It may be cached once it has been still for a while.</summary>
    public bool CanBeKept => renderer is { Rests: true, Visible: true } && group is null && QuadCount > 0;

    public int LayerBit { get; private set; }

    public Vector2 Low { get; private set; }

    public Vector2 High { get; private set; }

    /// <summary>Its sort key, or that of its sort group.</summary>
    public ulong Outer { get; private set; }

    /// <summary>Breaks ties between groups with the same sort key; 0 outside any group.</summary>
    public int Group { get; private set; }

    /// <summary>Its sort key within its group.</summary>
    public ulong Inner { get; private set; }

    public bool IsStale
    {
        get
        {
            if (renderer is null)
                return isNew || thing.DrawChanges is var now && (now < 0 || now != seenChanges);
            var place = renderer.Object;
            return renderer.Changes != seenChanges
                || place.Moves != seenMoves
                || place.TreeChanges != seenTree
                || isNew
                || group is not null && group.Changes + group.Object.Moves != seenGroup
                || clip is not null && clip.Changes + clip.Object.Moves != seenClip;
        }
    }

    /// <summary>Rebuilds the quads. True when the sort key changed.</summary>
    public bool Refresh()
    {
        Clear();
        try
        {
            if (renderer is null)
            {
                seenChanges = thing.DrawChanges;
                thing.Draw(this);
            }
            else
            {
                RefreshRenderer(renderer);
            }
        }
        catch (Exception error)
        {
            World.Current.Report(error, $"{thing}, Draw");
        }
        isNew = false;
        LayerBit = 1 << thing.Layer;
        Measure();
        return PutInOrder();
    }

    private void RefreshRenderer(Renderer renderer)
    {
        var place = renderer.Object;
        if (isNew || place.TreeChanges != seenTree)
        {
            seenTree = place.TreeChanges;
            group = Nearest<SortGroup>(place);
            clip = Nearest<ClipArea>(place);
        }
        if (clip is not null && renderer.MaskMode == MaskMode.Clipped)
            Clip = clip.Shape;
        // Reading the position clears the dirty flag, so that further moves are counted.
        _ = place.ToWorld;
        seenMoves = place.Moves;
        seenChanges = renderer.Changes;
        if (clip is not null)
        {
            _ = clip.Object.ToWorld;
            seenClip = clip.Changes + clip.Object.Moves;
        }
        if (group is not null)
        {
            _ = group.Object.ToWorld;
            seenGroup = group.Changes + group.Object.Moves;
        }
        if (renderer.Visible)
            renderer.Draw(this);
    }

    private static T? Nearest<T>(SceneObject from)
        where T : Component
    {
        for (var at = from; at is not null; at = at.Parent)
            if (at.Get<T>() is { IsActive: true } found)
                return found;
        return null;
    }

    private void Measure()
    {
        var low = new Vector2(float.MaxValue);
        var high = new Vector2(float.MinValue);
        foreach (ref readonly var corner in Corners)
        {
            low = Vector2.Min(low, corner.Position);
            high = Vector2.Max(high, corner.Position);
        }
        (Low, High) = (low, high);
    }

    private bool PutInOrder()
    {
        ulong own = thing.DrawKey.Packed;
        var (outer, number, inner) = group is null ? (own, 0, 0UL) : (group.DrawKey.Packed, group.Number, own);
        if (outer == Outer && number == Group && inner == Inner)
            return false;
        (Outer, Group, Inner) = (outer, number, inner);
        return true;
    }
}
