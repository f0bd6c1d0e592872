namespace Zuvivi.Scenes;

/// <summary>
/// The one place where <see cref="Backdrop.Camp"/> silences what would cover a scene. A feature that starts a lesson or
/// opens a pop-up by itself adds a line here.
/// </summary>
internal static class QuietCamp
{
    /// <summary>Before the game loads: for preferences and remote values.</summary>
    public static void BeforeStart()
    {
        AutoPanelManager.Instance.IsSilenced = true;
        LeafActivityManager.Instance.ArePanelsSilenced = true;
    }

    /// <summary>The save is loaded and the camp stands: for marking lessons as done and greetings as seen.</summary>
    public static void OnArrival()
    {
        UI_TutorManager.Instance.EndAllLessons();
        HudNews.SkipWaits();
        var waiting = Session.Of<UIManager.State>();
        waiting.HomeTips.Clear();
        waiting.SceneTips.Clear();
        UIManager.Instance?.CycleAll(isUseTween: false);
    }
}
