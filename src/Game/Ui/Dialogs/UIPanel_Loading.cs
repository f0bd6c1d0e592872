/*
 * Switches the loading screen on and off and passes progress to its bar and label. m_showLoading
 * marks it as shown, so ShowLoadTransition works once until HideLoadTransition resets it. A
 * component created while a level is loading starts in the shown state by itself, if it has a
 * logo.
 */
namespace Zuvivi.Ui;

/// <summary>The screen that shows while levels change: the logo slides in over a bar.</summary>
public sealed class UIPanel_Loading : Component
{
    private const float LogoShown = 117;
    private const float LogoHidden = 1000;

    [Authored]
    internal SceneObject? loadScreen;

    [Authored]
    internal SceneObject? logo;

    [Authored]
    internal Label? loadingLabel;

    [Authored]
    internal ProgressBar? LoadTransitionProgressBar;

    [Authored]
    internal Label? LoadTransitionProgressLabel;

    private bool m_showLoading;

    public void ShowLoadTransition(string loadingText)
    {
        // A repeated call changes nothing, not even the text, so the slide and progress don't
        // restart.
        if (m_showLoading)
            return;
        m_showLoading = true;
        loadScreen.TrySetActive(true);
        loadingLabel.SetText(loadingText);
        SetProgress(0);
        SetProgressText("");
        // Ignores the time scale, so the logo still slides while game time is stopped.
        if (logo.Exists())
            Motion.LocalMoveY(logo, LogoShown, 1.2f).IgnoreTimeScale();
    }

    public void HideLoadTransition()
    {
        loadScreen.TrySetActive(false);
        // Back to the start height, or the next slide would have no way to go.
        if (logo.Exists())
            logo.LocalPosition = new Vector3(logo.LocalPosition.X, LogoHidden, 0);
        m_showLoading = false;
    }

    public void SetProgress(float progress)
    {
        if (LoadTransitionProgressBar.Exists())
            LoadTransitionProgressBar.Value = progress;
    }

    public void SetProgressText(string text) => LoadTransitionProgressLabel.SetText(text);

    // The old scene's load screen goes with that scene, some frames before the new level stands.
    protected override void OnCreated()
    {
        if (Game.GameState != GameStateID.LoadingLevel || !logo.Exists())
            return;
        m_showLoading = true;
        loadScreen.TrySetActive(true);
        // Put straight at its end height, with a full bar, so there is no second slide.
        logo.LocalPosition = new Vector3(logo.LocalPosition.X, LogoShown, 0);
        SetProgress(1);
    }
}
