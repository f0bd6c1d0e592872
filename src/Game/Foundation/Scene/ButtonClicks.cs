namespace Zuvivi.Foundation;

/// <summary>Binds click handlers to a panel's optional buttons.</summary>
public static class ButtonClicks
{
    /// <summary>Replaces the button's click handler.</summary>
    public static void OnClick(this Component? button, Action? action) => button.OrNone()?.Object.OnClick(action);

    /// <summary>Replaces the object's click handler.</summary>
    public static void OnClick(this SceneObject? button, Action? action)
    {
        if (button.Exists())
            UiEvents.Of(button).SetClick(action);
    }
}
