namespace Zuvivi.Ui;

public sealed partial class UIManager
{
    /// <summary>The root of all panels.</summary>
    [Pending]
    public UiRoot? CommonUIRoot => World.Current.Find("CommonUIRoot")?.Get<UiRoot>();

    /// <summary>Part of the screen is no good for widgets, so that full-width ones must be fitted.</summary>
    [Pending]
    public static bool IsNeedResize() => false;

    /// <summary>How far widgets keep away from the screen's left edge, in pixels; from the right one when negative.</summary>
    [Pending]
    public static float GetWidgetRectPixelOffset() => 0;

    /// <summary>Gives the panels back their touches when something forgot to.</summary>
    [Pending]
    public static void AutoResetUIEventCount(float deltaTime)
    {
    }
}
