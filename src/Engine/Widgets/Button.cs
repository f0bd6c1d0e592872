namespace Zuvivi.Engine;

/// <summary>A clickable control with normal, hover, pressed and disabled states.</summary>
public sealed class Button : Component, IUiHandler
{
    private bool isOver;
    private bool isDown;

    // The tint currently applied to the face. It is copied along with the face.
    [Authored]
    private Color shade = Color.White;

    [Authored]
    private Material? colorful;

    /// <summary>False for a greyed-out button that ignores clicks.</summary>
    [Authored]
    public bool IsEnabled
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            ShowState();
        }
    } = true;

    /// <summary>The widget that shows the states: by default the one on the same object.</summary>
    [Authored(Optional = true)]
    public Widget? Face { get; set; }

    /// <summary>Names of sprites for the states; an empty one leaves the sprite as it is.</summary>
    [Authored(Names = typeof(Sprite))]
    public string NormalSprite
    {
        get;
        set => Set(ref field, value);
    } = "";

    [Authored(Names = typeof(Sprite))]
    public string PressedSprite { get; set; } = "";

    [Authored(Names = typeof(Sprite))]
    public string DisabledSprite { get; set; } = "";

    [Authored]
    public Color NormalColor
    {
        get;
        set => Set(ref field, value);
    } = Color.White;

    [Authored]
    public Color HoverColor { get; set; } = Color.White;

    [Authored]
    public Color PressedColor { get; set; } = new(0.88f, 0.88f, 0.88f);

    [Authored]
    public Color DisabledColor { get; set; } = new(0.85f, 0.85f, 0.85f);

    /// <summary>Name of the sound of a click.</summary>
    [Authored]
    public string Sound { get; set; } = "";

    /// <summary>What a click calls: click="#Window.UIPanel_Mail.Close".</summary>
    [Authored]
    public BoundCall? Click { get; set; }

    /// <summary>Listeners are added to each other. To replace them, use <see cref="UiEvents.SetClick"/>.</summary>
    public event Action? Clicked;

    public void ClearClicks() => Clicked = null;

    void IUiHandler.OnUiHover(bool over)
    {
        isOver = over;
        ShowState();
    }

    void IUiHandler.OnUiPress(bool down)
    {
        isDown = down;
        ShowState();
    }

    void IUiHandler.OnUiClick()
    {
        if (!IsEnabled)
            return;
        UiSounds.Play(Sound);
        Click?.Invoke();
        Clicked?.Invoke();
    }

    protected override void OnEnabled()
    {
        isOver = isDown = false;
        ShowState();
    }

    private void ShowState()
    {
        if (!IsCreated || (Face.OrNone() ?? Object.Get<Widget>()) is not { } face)
            return;
        Tint(
            face,
            !IsEnabled ? DisabledColor
                : isDown ? PressedColor
                : isOver ? HoverColor
                : NormalColor
        );
        if (face is not SpriteWidget sprite)
            return;
        var name =
            !IsEnabled ? DisabledSprite
            : isDown ? PressedSprite
            : NormalSprite;
        if (name.Length == 0)
            name = NormalSprite;
        if (name.Length > 0)
            sprite.SpriteName = name;
        // Without a picture of its own, a button that is off loses its colour.
        bool isGray = !IsEnabled && DisabledSprite.Length == 0;
        if (isGray == colorful is not null)
            return;
        (sprite.Material, colorful) = isGray ? (Material.Default(ShaderKind.Gray), sprite.Material) : (colorful!, null);
    }

    // The states only shade the colour that the widget has, whoever set it.
    private void Tint(Widget face, Color next)
    {
        if (next == shade)
            return;
        var now = face.Color;
        face.Color = new Color(now.R / shade.R * next.R, now.G / shade.G * next.G, now.B / shade.B * next.B, now.A / shade.A * next.A);
        shade = new Color(Math.Max(next.R, 0.01f), Math.Max(next.G, 0.01f), Math.Max(next.B, 0.01f), Math.Max(next.A, 0.01f));
    }

    private void Set<T>(ref T field, T value)
    {
        field = value;
        ShowState();
    }
}
