namespace Zuvivi.Engine;

/// <summary>Whether a renderer is affected by the clip areas above it.</summary>
public enum MaskMode
{
    /// <summary>Clipped by them.</summary>
    Clipped,

    /// <summary>Not clipped.</summary>
    Free,
}

/// <summary>A component that shows something in the world.</summary>
public abstract class Renderer : Component, IDrawn, IColored
{
    private int changes;
    private Material? material;
    private Material? own;
    private string sortingLayer = "Default";
    private int sortingIndex = 1;

    [Authored]
    public Color Color
    {
        get;
        set => Set(ref field, value);
    } = Color.White;

    [Authored]
    public Material SharedMaterial
    {
        get => own ?? (material ??= DefaultMaterial);
        set
        {
            material = value;
            own = null;
            MarkChanged();
        }
    }

    /// <summary>Its own material, copied from the shared one on first use.</summary>
    public Material Material
    {
        get
        {
            if (own is null)
            {
                own = SharedMaterial.Copy();
                MarkChanged();
            }
            return own;
        }
        set => SharedMaterial = value;
    }

    [Authored]
    public string SortingLayer
    {
        get => sortingLayer;
        set
        {
            if (sortingLayer == value)
                return;
            sortingLayer = value;
            sortingIndex = SortingLayers.Index(value);
            MarkChanged();
        }
    }

    [Authored]
    public int OrderInLayer
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Overrides the material's render queue, to sort among widgets; null for none.</summary>
    [Authored]
    public int? Queue
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Hides only the picture; the component keeps running.</summary>
    [Authored]
    public bool Visible
    {
        get;
        set => Set(ref field, value);
    } = true;

    /// <summary>It seldom changes, so the stage may draw it from a cached layer.</summary>
    [Authored]
    public bool Rests
    {
        get;
        set => Set(ref field, value);
    }

    [Authored]
    public MaskMode MaskMode
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>The box in the world that it fills.</summary>
    public abstract Bounds Bounds { get; }

    public DrawKey DrawKey => new(sortingIndex, OrderInLayer, Queue ?? SharedMaterial.Queue, Object.Position.Z);

    int IDrawn.Layer => Object.Layer;

    int IDrawn.DrawChanges => changes;

    protected virtual Material DefaultMaterial => Material.Default(ShaderKind.Plain);

    internal int Changes => changes;

    /// <summary>Marks the cached quads as stale.</summary>
    public void MarkChanged() => changes++;

    /// <summary>Writes its quads, in world units.</summary>
    public abstract void Draw(DrawList list);

    /// <summary>Sets a visual property; false when it is unchanged.</summary>
    protected bool Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return false;
        field = value;
        MarkChanged();
        return true;
    }

    protected override void OnEnabled() => Stage.Add(this);

    protected override void OnDisabled() => Stage.Remove(this);
}
