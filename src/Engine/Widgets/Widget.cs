namespace Zuvivi.Engine;

/// <summary>
/// A rectangle of the user interface, in units of its root. By itself it draws nothing, but takes its place in the order.
/// </summary>
public partial class Widget : Component, IDrawn, IColored
{
    private Vector2 size = new(100, 100);
    private Vector2 pivot = new(0.5f, 0.5f);
    private Color color = Color.White;
    private int depth;
    private Material? material;
    private int drawChanges;

    /// <summary>Width and height.</summary>
    [Authored]
    public virtual Vector2 Size
    {
        get => size;
        set
        {
            value = Vector2.Max(value, Vector2.Zero);
            if (size == value)
                return;
            size = value;
            SizeChanges++;
            OnResized();
            MarkChanged();
        }
    }

    public float Width
    {
        get => Size.X;
        set => Size = new Vector2(value, Size.Y);
    }

    public float Height
    {
        get => Size.Y;
        set => Size = new Vector2(Size.X, value);
    }

    /// <summary>Which point of the rectangle stands at the object's place: (0, 0) is the lower left corner.</summary>
    [Authored]
    public Vector2 Pivot
    {
        get => pivot;
        set
        {
            if (pivot == value)
                return;
            pivot = value;
            SizeChanges++;
            MarkChanged();
        }
    }

    /// <summary>Widgets of a panel lie over those of lower depth, and over earlier ones of the same.</summary>
    [Authored]
    public int Depth
    {
        get => depth;
        set
        {
            if (depth == value)
                return;
            depth = value;
            UiLayout.MarkOrderChanged();
        }
    }

    [Authored]
    public Color Color
    {
        get => color;
        set
        {
            if (color == value)
                return;
            if (color.A != value.A)
                UiLayout.MarkAlphaChanged();
            color = value;
            MarkChanged();
        }
    }

    /// <summary>The colour's alpha. It also fades the widgets below this one.</summary>
    public float Alpha
    {
        get => color.A;
        set => Color = color with { A = value };
    }

    /// <summary>Doesn't count as content of a list or a table, whose box would change while this one turns or pulses.</summary>
    [Authored]
    public bool IsDecoration { get; set; }

    /// <summary>Its own alpha times that of everything above it.</summary>
    public float FinalAlpha => AlphaNow();

    /// <summary>Edges that follow another thing; none for a widget that stands by itself.</summary>
    public Anchors Anchors => anchors ??= new Anchors(this);

    /// <summary>The rectangle in the object's own space.</summary>
    public Rect Area
    {
        get
        {
            var now = Size;
            return new Rect(-pivot.X * now.X, -pivot.Y * now.Y, now.X, now.Y);
        }
    }

    /// <summary>The middle of the rectangle in the world.</summary>
    public Vector3 WorldCenter => Object.PointToWorld(new Vector3(Area.Center, 0));

    /// <summary>
    /// Number of its draw call, higher ones later, in steps of 10: what is to lie just over or under this widget takes
    /// the number next to it.
    /// </summary>
    public int Queue { get; private set; } = Material.DefaultQueue;

    /// <summary>Its draw call got another number.</summary>
    public event Action<int>? QueueChanged;

    /// <summary>Called each frame before the widget is drawn, with the material that it is drawn with.</summary>
    public event Action<Material>? Rendering
    {
        add
        {
            rendering += value;
            UiLayout.Listen(this, rendering is not null);
        }
        remove
        {
            rendering -= value;
            UiLayout.Listen(this, rendering is not null);
        }
    }

    /// <summary>The material that it is drawn with: a shared one, until it gets its own.</summary>
    [Authored]
    public virtual Material Material
    {
        get => material ??= Material.Default(ShaderKind.Plain);
        set
        {
            material = value;
            MarkChanged();
        }
    }

    /// <summary>Puts the rectangle to a place about the parent's middle, by its lower left corner and size.</summary>
    public void SetRect(float x, float y, float width, float height)
    {
        Size = new Vector2(width, height);
        Object.LocalPosition = new Vector3(x + pivot.X * width, y + pivot.Y * height, Object.LocalPosition.Z);
    }

    /// <summary>Lower left, upper left, upper right, lower right corner in the world.</summary>
    public void GetWorldCorners(Span<Vector3> corners) => Corner.ToWorld(Object, Area, corners);

    /// <summary>Marks the cached quads as stale.</summary>
    public void MarkChanged() => isStale = true;

    /// <summary>Draws the widget, in its own space.</summary>
    protected virtual void Paint(WidgetBrush brush) { }

    /// <summary>The size changed.</summary>
    protected virtual void OnResized() { }

    /// <summary>The screen size or the fonts have changed.</summary>
    protected internal virtual void OnScreenChanged() => MarkChanged();

    protected override void OnEnabled()
    {
        UiLayout.Join(this);
        if (GetType() != typeof(Widget))
            Stage.Add(this);
    }

    protected override void OnDisabled()
    {
        Stage.Remove(this);
        UiLayout.Leave(this);
    }

    DrawKey IDrawn.DrawKey => Panel?.KeyOf(Queue) ?? new DrawKey(1, 0, Queue, 0);

    int IDrawn.Layer => Object.Layer;

    int IDrawn.DrawChanges => drawChanges;

    void IDrawn.Draw(DrawList list)
    {
        if (FinalAlpha <= 0.001f || Panel is null)
            return;
        var brush = Session.Of<WidgetBrush>();
        if (brush.Begin(list, this))
            Paint(brush);
    }
}
