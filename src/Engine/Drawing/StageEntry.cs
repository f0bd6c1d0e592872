namespace Zuvivi.Engine;

/// <summary>What the stage knows of one drawn thing: its quads, its place in the order, and what it looked like then.</summary>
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

    /// <summary>Cameras draw it from a picture that they keep.</summary>
    public bool IsKept;

    /// <summary>The last frame in which it changed.</summary>
    public int ChangedAt;

    /// <summary>It may be kept as soon as it has been still for a while.</summary>
    public bool CanBeKept => renderer is { Rests: true, Visible: true } && group is null && QuadCount > 0;

    public int LayerBit { get; private set; }

    public Vector2 Low { get; private set; }

    public Vector2 High { get; private set; }

    /// <summary>Where it stands, or where its sort group does.</summary>
    public ulong Outer { get; private set; }

    /// <summary>Tells apart groups that stand at the same place; 0 for what is in none.</summary>
    public int Group { get; private set; }

    /// <summary>Where it stands in its group.</summary>
    public ulong Inner { get; private set; }

    public bool IsStale
    {
        get
        {
            if (renderer is null)
                return isNew || thing.DrawChanges is var now && (now < 0 || now != seenChanges);
            var place = renderer.Object;
            return renderer.Changes != seenChanges || place.Moves != seenMoves || place.TreeChanges != seenTree || isNew
                || group is not null && group.Changes + group.Object.Moves != seenGroup
                || clip is not null && clip.Changes + clip.Object.Moves != seenClip;
        }
    }

    /// <summary>Has the thing write its quads anew. True when its place in the order changed.</summary>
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
        // Reading the place is what lets it count further moves.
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

    private static T? Nearest<T>(SceneObject from) where T : Component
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
        var (outer, number, inner) = group is null
            ? (own, 0, 0UL)
            : (group.DrawKey.Packed, group.Number, own);
        if (outer == Outer && number == Group && inner == Inner)
            return false;
        (Outer, Group, Inner) = (outer, number, inner);
        return true;
    }
}
