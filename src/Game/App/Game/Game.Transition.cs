namespace Zuvivi.App;

// What covers the screen while scenes change.
public sealed partial class Game
{
    public static void ShowScreenTransition(string loadingText) =>
        CommonUISystem.Instance?.uiPanel_loadPanel.OrNone()?.ShowLoadTransition(loadingText.Replace("…", "", StringComparison.Ordinal));

    public static void HideScreenTransition() => InLevel_UIEventHandler.Instance?.HideLoadTransition();

    /// <summary>Shows how far a change has come, on the level's load screen or on the loader.</summary>
    public static void SetScreenTransitionProgress(float progress, string loadingText = "")
    {
        if (CommonUISystem.Instance?.uiPanel_loadPanel.OrNone() is { } panel)
        {
            panel.SetProgress(progress);
            if (loadingText.Length > 0)
                panel.SetProgressText(NumberText.Percent((int)MathF.Ceiling(progress * 100)));
        }
        else if (GameLoader.Instance is { } loader)
        {
            loader.SetLoadProgressTo(progress);
            if (loadingText.Length > 0)
                loader.SetLoadingTextOverride(loadingText);
        }
    }
}
