using System.Collections;

namespace Zuvivi.Ui;

// Showing and hiding, over some frames.
public sealed partial class UIManager
{
    /// <summary>Shows the panel that is on top when the time is over, which needn't be the one that is there now.</summary>
    public IEnumerator ShowStackFirstUI(float waitSecond = 0)
    {
        // Busy from the start: between two panels the HUD must not answer. A panel that stood behind the closed one covers
        // the HUD, and only fills itself again: clicks on it must not be lost.
        var standing = uiList.First?.Value.OrNone() is { isShowUI: true, Object.Active: true } top ? top : null;
        int blockers = standing is null ? 1 : 0;
        SetUIEventCount(blockers);
        try
        {
            if (waitSecond != 0)
                yield return Wait.Seconds(waitSecond);
            while (uiList.First is { Value.IsDestroyed: true })
                TakeFirst();
            if (uiList.First is not { Value: var panel })
            {
                isShowingPanel = false;
                yield break;
            }
            // A click has opened or closed one meanwhile, which takes care of the rest.
            if (standing.Exists() && (panel != standing || !panel.isShowUI))
                yield break;
            Call(panel, static panel => panel.OnShowBeginBeforeActive());
            yield return null;
            // It may have been closed or hidden meanwhile.
            if (panel.Exists() && uiList.Contains(panel) && (panel.isShowUI || standing is null))
            {
                if (!panel.Object.Active)
                    panel.Object.SetActive(true);
                Call(panel, static panel => panel.OnShowBegin());
                panel.IsOpenedAnew = false;
                if (panel.IsUnasked)
                    (panel.IsUnasked, panel.SeenUnaskedFrom) = (false, Session.Clock.UnscaledTime + panel.ShowTweenTime / 2);
                // One that has nothing to show closes itself here. The transition would bring it back.
                if (!panel.isShowUI && uiList.Contains(panel))
                    yield return panel.ShowPopupTween();
                if (uiList.Contains(panel))
                    Call(panel, static panel => panel.OnShowEnd());
            }
            isShowingPanel = false;
        }
        finally
        {
            SetUIEventCount(-blockers);
        }
    }

    /// <summary>Hides a panel. It stays where it is, or is released.</summary>
    public IEnumerator HideUICallBack(PopupUIBase? panel, bool removePanel = false)
    {
        if (!panel.Exists())
            yield break;
        SetUIEventCount(1);
        try
        {
            Call(panel, static panel => panel.OnHideBegin());
            if (removePanel && panel.useBlur)
                QuitBgBlur();
            yield return panel.HidePopupTween();
            if (panel.Exists())
            {
                Call(panel, static panel => panel.OnHideEnd());
                if (removePanel)
                {
                    Call(panel, static panel => panel.OnRemove());
                    CycleSceneObject(panel);
                }
            }
        }
        finally
        {
            SetUIEventCount(-1);
        }
    }

    // An exception in one panel must not leave the UI stuck in a transition.
    private static void Call(PopupUIBase panel, Action<PopupUIBase> hook)
    {
        if (!panel.Exists())
            return;
        try
        {
            hook(panel);
        }
        catch (Exception e)
        {
            World.Current.Report(e, $"a hook of {panel}");
        }
    }
}
