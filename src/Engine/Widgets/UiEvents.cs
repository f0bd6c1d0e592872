namespace Zuvivi.Engine;

/// <summary>
/// What the player does to an object, for whoever listens. Listeners of the events join each other; those of the Set
/// operations replace the one before.
/// </summary>
public sealed class UiEvents : Component, IUiHandler
{
    private Action? click;
    private Action<bool>? press;

    public event Action? Clicked;

    /// <summary>Called with true when the object is pressed, with false when it is let go.</summary>
    public event Action<bool>? Pressed;

    public event Action? DoubleClicked;

    public event Action? DragBegun;

    /// <summary>Called with the way since the last frame, in units of the interface.</summary>
    public event Action<Vector2>? Dragged;

    public event Action? DragEnded;

    /// <summary>Another object was dragged here and let go.</summary>
    public event Action<SceneObject>? Dropped;

    public event Action<bool>? Hovered;

    public event Action<bool>? Focused;

    /// <summary>The events of an object.</summary>
    public static UiEvents Of(SceneObject thing) => thing.GetOrAdd<UiEvents>();

    /// <summary>Listens alone in its slot: the listener set before hears nothing any more.</summary>
    public void SetClick(Action? listener) => click = listener;

    /// <summary>Listens alone in its slot, to pressing and letting go.</summary>
    public void SetPress(Action<bool>? listener) => press = listener;

    /// <summary>Forgets all who listen to clicks.</summary>
    public void ClearClicks()
    {
        click = null;
        Clicked = null;
    }

    /// <summary>Somebody does something when the object is clicked.</summary>
    public bool HearsClicks => Clicked is not null || click is not null;

    /// <summary>Does what a click does, for a key that stands for it.</summary>
    public void Click() => ((IUiHandler)this).OnUiClick();

    bool IUiHandler.TakesDrags => Dragged is not null || DragBegun is not null || DragEnded is not null;

    void IUiHandler.OnUiClick()
    {
        if (Object.Get<Button>() is { IsActive: true, IsEnabled: false })
            return;
        Clicked?.Invoke();
        click?.Invoke();
    }

    void IUiHandler.OnUiPress(bool isDown)
    {
        Pressed?.Invoke(isDown);
        press?.Invoke(isDown);
    }

    void IUiHandler.OnUiDoubleClick() => DoubleClicked?.Invoke();

    void IUiHandler.OnUiDragBegin() => DragBegun?.Invoke();

    void IUiHandler.OnUiDrag(Vector2 delta) => Dragged?.Invoke(delta);

    void IUiHandler.OnUiDragEnd() => DragEnded?.Invoke();

    void IUiHandler.OnUiDrop(SceneObject dragged) => Dropped?.Invoke(dragged);

    void IUiHandler.OnUiHover(bool isOver) => Hovered?.Invoke(isOver);

    void IUiHandler.OnUiFocus(bool hasFocus) => Focused?.Invoke(hasFocus);
}
