namespace Zuvivi.Engine;

/// <summary>Can be clicked, and shows whether it can, whether the mouse is over it and whether it is held.</summary>
public sealed class Button : Component, IUiHandler
{
    private bool isOver;
    private bool isDown;

    /// <summary>False for a button that shows grey and hears no clicks.</summary>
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
    [Authored] public Widget? Face { get; set; }

    /// <summary>Names of sprites for the states; an empty one leaves the sprite as it is.</summary>
    [Authored(Names = typeof(Sprite))] public string NormalSprite { get; set => Set(ref field, value); } = "";

    [Authored(Names = typeof(Sprite))] public string PressedSprite { get; set; } = "";

    [Authored(Names = typeof(Sprite))] public string DisabledSprite { get; set; } = "";

    [Authored] public Color NormalColor { get; set => Set(ref field, value); } = Color.White;

    [Authored] public Color HoverColor { get; set; } = Color.White;

    [Authored] public Color PressedColor { get; set; } = new(0.88f, 0.88f, 0.88f);

    [Authored] public Color DisabledColor { get; set; } = new(0.85f, 0.85f, 0.85f);

    /// <summary>Name of the sound of a click.</summary>
    [Authored] public string Sound { get; set; } = "";

    /// <summary>What a click calls: click="#Window.UIPanel_Mail.Close".</summary>
    [Authored] public BoundCall? Click { get; set; }

    /// <summary>Object with the component that has the operation; none for the nearest one above that has it.</summary>
    [Authored] public SceneObject? Receiver { get; set; }

    /// <summary>Name of the operation that a click calls.</summary>
    [Authored] public string Operation { get; set; } = "";

    /// <summary>Listeners join each other. One that replaces the others goes to <see cref="UiEvents.SetClick"/>.</summary>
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
        if (Operation.Length > 0)
            CallOperation();
        Clicked?.Invoke();
    }

    protected override void OnEnabled()
    {
        isOver = isDown = false;
        ShowState();
    }

    private void CallOperation()
    {
        for (var at = Receiver.OrNone() ?? Object; at is not null; at = Receiver is null ? at.Parent : null)
            foreach (var component in at.Components)
                if (AuthoredShape.Of(component.GetType()).Bind(component, Operation) is { } call)
                {
                    call();
                    return;
                }
        Session.Log.Warning($"{this} finds nobody with the operation \"{Operation}\".");
    }

    private void ShowState()
    {
        if (Object is null || (Face.OrNone() ?? Object.Get<Widget>()) is not { } face)
            return;
        var color = !IsEnabled ? DisabledColor : isDown ? PressedColor : isOver ? HoverColor : NormalColor;
        face.Color = color with { A = color.A * face.Color.A / Math.Max(shownAlpha, 0.001f) };
        shownAlpha = color.A;
        if (face is not SpriteWidget sprite)
            return;
        var name = !IsEnabled ? DisabledSprite : isDown ? PressedSprite : NormalSprite;
        if (name.Length == 0)
            name = NormalSprite;
        if (name.Length > 0)
            sprite.SpriteName = name;
        // Without a picture of its own, a button that is off loses its colour.
        bool isGray = !IsEnabled && DisabledSprite.Length == 0;
        if (isGray || wasGray)
            sprite.Material = Material.Default(isGray ? ShaderKind.Gray : ShaderKind.Plain);
        wasGray = isGray;
    }

    private float shownAlpha = 1;
    private bool wasGray;

    private void Set<T>(ref T field, T value)
    {
        field = value;
        ShowState();
    }
}
