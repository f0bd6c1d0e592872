/*
 * Passes the level's loading transition on to the load panel, and does nothing while the common UI
 * or that panel is missing.
 */
namespace Zuvivi.Hud;

public sealed partial class InLevel_UIEventHandler
{
    /// <summary>Sets the level's HUD up.</summary>
    [Pending]
    public void CurrentLevelReady()
    {
        HideLoadTransition();
        // The transition is told to hide before the life cycle hears that the level is ready.
        LifeCycleMgr.Instance.OnLevelReady();
    }

    public void ShowLoadTransition(string text) => CommonUISystem.Instance?.uiPanel_loadPanel.OrNone()?.ShowLoadTransition(text);

    public void HideLoadTransition() => CommonUISystem.Instance?.uiPanel_loadPanel.OrNone()?.HideLoadTransition();
}
