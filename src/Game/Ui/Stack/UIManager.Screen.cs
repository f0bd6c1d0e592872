namespace Zuvivi.Ui;

// The UI's root, its size, and input blocking.
public sealed partial class UIManager
{
    private const float LongestBusy = 5;

    private static int flag_uiEventCount
    {
        get => My.BusyCount;
        set => My.BusyCount = value;
    }

    private static float timer_autoResetCount
    {
        get => My.BusyTime;
        set => My.BusyTime = value;
    }

    /// <summary>The root of all panels.</summary>
    public UiRoot? CommonUIRoot => field.OrNone() ?? (field = Object.GetAbove<UiRoot>() ?? World.Current.Find(RootTemplate)?.Get<UiRoot>());

    public Camera? CommonUI_Camera => CommonUIRoot?.Camera;

    /// <summary>Width of the screen in units of the interface, as an integer.</summary>
    public float PanelWidth => MathF.Ceiling((CommonUIRoot?.Height ?? 0) / Screen.Height * Screen.Width);

    public float PanelHeight => MathF.Ceiling((CommonUIRoot?.Height ?? 0) / Screen.Height * Screen.Height);

    public float RootScaleY => CommonUIRoot?.Object.LocalScale.Y ?? GuiManager.k_UIRootScale.Y;

    /// <summary>A panel transition is running: neither the panels nor the world should take touches.</summary>
    public static bool IsBusy => flag_uiEventCount > 0;

    /// <summary>Changes the count of input blockers. Input resumes when it is back at 0.</summary>
    public static void SetUIEventCount(int delta)
    {
        // A blocker that ends after a reset of the count must not decrement it.
        flag_uiEventCount = Math.Max(flag_uiEventCount + delta, 0);
        if (flag_uiEventCount == 0)
            OpenUIEvent();
        else
            CloseUIEvent();
    }

    /// <summary>Called each frame: a blocker that never ends must not lock the player out.</summary>
    public static void AutoResetUIEventCount(float deltaTime)
    {
        if (flag_uiEventCount == 0)
        {
            timer_autoResetCount = 0;
            return;
        }
        timer_autoResetCount += deltaTime;
        if (timer_autoResetCount <= LongestBusy)
            return;
        timer_autoResetCount = 0;
        flag_uiEventCount = 0;
        SetUIEventCount(0);
    }

    // Lessons take their touches themselves, whatever the panels do.
    public static void OpenUIEvent() => Touches.ReceiverMask |= ~Layers.Mask("TutorUI");

    public static void CloseUIEvent() => Touches.ReceiverMask &= Layers.Mask("TutorUI");

    public static void UseBgBlur() => CameraManager.SetGaussianBlur(true);

    public static void QuitBgBlur() => CameraManager.SetGaussianBlur(false);

    /// <summary>The screen has an unsafe area, such as a notch. A desktop window has none.</summary>
    public static bool IsNeedResize() => false;

    /// <summary>How far widgets keep away from the screen's left edge, in pixels; from the right one when negative.</summary>
    public static float GetWidgetRectPixelOffset() => 0;
}
