namespace Zuvivi.Engine;

/// <summary>The UI input events of an object. Event listeners are added to each other; the Set methods replace their previous listener.</summary>
public sealed class UiEvents : Component, IUiHandler
{
    private Action? click;
    private Action<bool>? press;

    public event Action? Clicked;

    /// <summary>Called with true when the object is pressed, with false when it is let go.</summary>
    public event Action<bool>? Pressed;

    public event Action? DoubleClicked;

    public event Action? DragBegun;

    /// <summary>Called with the drag delta since the last frame, in UI units.</summary>
    public event Action<Vector2>? Dragged;

    public event Action? DragEnded;

    /// <summary>Another object was dragged here and let go.</summary>
    public event Action<SceneObject>? Dropped;

    public event Action<bool>? Hovered;

    public event Action<bool>? Focused;

    /// <summary>The events of an object.</summary>
    public static UiEvents Of(SceneObject thing) => thing.GetOrAdd<UiEvents>();

    /// <summary>Sets the click callback, replacing the previous one.</summary>
    public void SetClick(Action? listener) => click = listener;

    /// <summary>Sets the callback for press and release, replacing the previous one.</summary>
    public void SetPress(Action<bool>? listener) => press = listener;

    /// <summary>Removes all click listeners.</summary>
    public void ClearClicks()
    {
        click = null;
        Clicked = null;
    }

    /// <summary>True when the object has a click listener.</summary>
    public bool HearsClicks => Clicked is not null || click is not null;

    /// <summary>Simulates a click, for a keyboard shortcut.</summary>
    public void Click()
    {
        if (Object.Get<Button>() is { IsActive: true, IsEnabled: false })
            return;
        Clicked?.Invoke();
        click?.Invoke();
    }

    /// <summary>Does what a click of the pointer does, for a control that something covers.</summary>
    public static void ClickCovered(SceneObject? control)
    {
        foreach (var handler in control.OrNone()?.GetAll<IUiHandler>().ToList() ?? [])
            handler.OnUiClick();
    }

    bool IUiHandler.TakesDrags => Dragged is not null || DragBegun is not null || DragEnded is not null;

    void IUiHandler.OnUiClick() => Click();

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
