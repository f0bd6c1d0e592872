namespace Zuvivi.Engine;

/// <summary>A text that stands in the world, such as the points that rise from a merge.</summary>
public sealed class WorldText : Renderer, ISharpened
{
    private readonly TextLayout layout = new();
    private string text = "";
    private float sharpness;
    private bool isShaped;
    private int fonts;

    [Authored]
    public string Text
    {
        get => text;
        set => SetShape(ref text, value ?? "");
    }

    /// <summary>Height of the letters' em in world units.</summary>
    [Authored]
    public float FontSize
    {
        get;
        set => SetShape(ref field, value);
    } = 0.3f;

    [Authored]
    public TextAlign Align
    {
        get;
        set => SetShape(ref field, value);
    }

    [Authored]
    public TextEffect Effect
    {
        get;
        set => SetShape(ref field, value);
    } = TextEffect.Outline;

    [Authored]
    public Color EffectColor
    {
        get;
        set => SetShape(ref field, value);
    } = Color.FromBytes(0x3b, 0x2f, 0x4f);

    [Authored]
    public float EffectWidth
    {
        get;
        set => SetShape(ref field, value);
    } = 0.3f;

    /// <summary>False for a text that players wrote.</summary>
    [Authored]
    public bool Markup
    {
        get;
        set => SetShape(ref field, value);
    } = true;

    /// <summary>Where lines wrap, in world units; 0 for nowhere.</summary>
    [Authored]
    public float Width
    {
        get;
        set => SetShape(ref field, value);
    }

    /// <summary>How wide the written text is, in the object's own units.</summary>
    public float WrittenWidth
    {
        get
        {
            Arrange();
            return layout.Width * FontSize;
        }
    }

    public override Bounds Bounds
    {
        get
        {
            Arrange();
            var scale = Object.WorldScale;
            return new Bounds(Object.Position, new Vector3(layout.Width * FontSize * scale.X, layout.Height * FontSize * scale.Y, 0) / 2);
        }
    }

    // Only its size counts: rising texts would never come to rest.
    int ISharpened.Moves => BitConverter.SingleToInt32Bits(Object.WorldScale.Y);

    void ISharpened.Sharpen()
    {
        sharpness = 0;
        MarkChanged();
    }

    void ISharpened.AskAgain() => MarkChanged();

    public override void Draw(DrawList list)
    {
        if (text.Length == 0)
            return;
        Arrange();
        var brush = Session.Of<WidgetBrush>();
        var camera = Object.GetAbove<UiRoot>()?.Camera ?? Camera.Main;
        if (!brush.Begin(list, Object, camera, default, SharedMaterial, 1))
            return;
        // A text that grows from nothing gets new letters on its way, before the old ones are a blur.
        if (brush.PixelsPerUnit > sharpness * 2)
            sharpness = brush.PixelsPerUnit;
        if (MathF.Abs(brush.PixelsPerUnit / sharpness - 1) > 0.002f)
            TextSharpness.Later(this);
        TextPainter.Draw(
            brush,
            layout,
            new TextLook
            {
                Size = FontSize,
                Align = Align,
                Color = Color,
                Effect = Effect,
                EffectColor = EffectColor with { A = EffectColor.A * Color.A },
                EffectWidth = EffectWidth,
            },
            sharpness
        );
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        TextSharpness.Join(this);
    }

    protected override void OnDisabled()
    {
        TextSharpness.Leave(this);
        base.OnDisabled();
    }

    private void Arrange()
    {
        if (isShaped && fonts == Fonts.Version)
            return;
        layout.Shape(text, Markup, strong: false);
        layout.Wrap(Width > 0 ? Width / FontSize : float.PositiveInfinity);
        isShaped = true;
        fonts = Fonts.Version;
    }

    private void SetShape<T>(ref T field, T value)
    {
        if (Set(ref field, value))
            isShaped = false;
    }
}
