namespace Zuvivi.Ui;

/// <summary>Binds what a panel does to the buttons that its template gave it, if any.</summary>
public static class ButtonClicks
{
    /// <summary>Takes the place of what the button did before.</summary>
    public static void OnClick(this Component? button, Action? action) => button.OrNone()?.Object.OnClick(action);

    /// <summary>Takes the place of what a click on the object did before.</summary>
    public static void OnClick(this SceneObject? button, Action? action)
    {
        if (button.Exists())
            UiEvents.Of(button).SetClick(action);
    }
}
