namespace Zuvivi.Tutorial;

/// <summary>The scripted opening.</summary>
[Pending]
public static partial class GuidePlayManager
{
    [Pending] public static bool IsShieldButton => false;
    [Pending] public static void SetStep(int step) { }

    public static bool PauseSimulate => false;

    public static bool IsNoPlay => true;

    /// <summary>The step that is being played; 1000 once all are over.</summary>
    [Pending] public static int guideStep => 1000;

    [Pending] public static bool IsGuideStep(int step) => false;
    [Pending] public static void FinishStep(int step) { }
    [Pending] public static void UpdatePlaying() { }
    [Pending] public static void ReloadGameLoad() { }

    [Pending] public static void PlayAction(string action, DrawnObject item) { }
    [Pending] public static void PlayAction(GameActionTypeID action, DrawnObject item) { }
}
