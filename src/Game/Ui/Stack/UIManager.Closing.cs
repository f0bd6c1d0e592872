using System.Collections;

namespace Zuvivi.Ui;

// Closing panels, and what becomes of them.
public sealed partial class UIManager
{
    /// <summary>Closes a panel, wherever it is in the stack, and shows the one that is on top then.</summary>
    /// <returns>Seconds until it is gone.</returns>
    public float CloseUIPanel(PopupUIBase? panel, bool showLastUI = true)
    {
        if (!panel.Exists() || panel._templateName.Length == 0)
            return 0;
        // Closing it twice would close it again after it was reopened.
        if (!Take(panel) && !panel.isShowUI)
            return panel.HideTweenTime;
        StartRoutine(Routine_HideUICB(panel, showLastUI));
        return panel.HideTweenTime;
    }

    public float CloseUIPanel(SceneObject? panelGO, bool showLastUI = true)
    {
        if (panelGO.OrNone()?.Get<PopupUIBase>() is { } panel)
            return CloseUIPanel(panel, showLastUI);
        Session.Log.Warning($"{panelGO} is no panel.");
        return 0;
    }

    public float CloseUIPanel(string path, bool showLastUI = true)
    {
        var panel = GetUIByTemplateName(path);
        if (panel is null)
            Session.Log.Warning($"No panel {path} is open.");
        return CloseUIPanel(panel, showLastUI);
    }

    /// <summary>
    /// Whoever plays on doesn't wait for the panel that was closed last: it is gone at once, and what lies below takes the press. If
    /// another comes in its place, that isn't there yet. A greeting that nobody can have noticed goes again.
    /// </summary>
    public static void GiveWay()
    {
        if (IsGreetingUnnoticed)
            WithdrawGreeting();
        if (!isShowingPanel && uiList.First?.Value is null or { isShowUI: true })
            My.Closing?.SkipWait();
    }

    /// <summary>Closes the topmost panels.</summary>
    public void CloseUIPanel_StackFirst(int count = 1)
    {
        if (!HasUIInStack)
            return;
        float delay = 0;
        for (; count > 0 && HasUIInStack; count--)
            delay = Math.Max(delay, HideAndRelease(TakeFirst()));
        if (HasUIInStack)
            StartRoutine(ShowStackFirstUI(delay));
        else
            ProgressCallBack();
    }

    /// <summary>Closes everything at once.</summary>
    /// <param name="progressCB">Runs the callbacks that wait for the last panel to close.</param>
    /// <returns>Seconds until all are gone.</returns>
    public float CloseAllUI(bool progressCB, bool isUseTween = true)
    {
        float longest = CycleAll(isUseTween);
        PlayPageFlip(1);
        if (progressCB)
            ProgressCallBack();
        return longest;
    }

    /// <summary>Closes everything, and calls when all of it is gone.</summary>
    public void CloseAllUI(Action? closeAllCallBack)
    {
        StartRoutine(Run());

        IEnumerator Run()
        {
            float longest = CycleAll();
            PlayPageFlip(1);
            QuitBgBlur();
            yield return Wait.Seconds(longest);
            closeAllCallBack?.Invoke();
        }
    }

    /// <summary>Empties the stack.</summary>
    public float CycleAll(bool isUseTween = true)
    {
        float longest = 0;
        while (HasUIInStack)
        {
            var panel = TakeFirst();
            if (panel.Exists() && panel.isShowUI && isUseTween)
                longest = Math.Max(longest, HideAndRelease(panel));
            else
                ReleaseAtOnce(panel);
        }
        isShowingPanel = false;
        return longest;
    }

    /// <summary>Hides all panels and keeps them on the stack.</summary>
    public float HideAllAndNotCycle()
    {
        float longest = 0;
        foreach (var panel in uiList.Where(panel => panel.Exists() && panel.isShowUI).ToArray())
        {
            longest = Math.Max(longest, panel.HideTweenTime);
            StartRoutine(HideUICallBack(panel));
        }
        return longest;
    }

    /// <summary>Caches or destroys a closed panel, according to its cycle type.</summary>
    public void CycleSceneObject(PopupUIBase? panel)
    {
        if (!panel.Exists() || !panel.Object.Exists())
            return;
        if (panel.Object.Active)
            panel.Object.SetActive(false);
        if (panel._uiCycleType == UICycleType.Destory)
            panel.Object.Destroy();
        else if (panel._uiCycleType == UICycleType.Cycle)
            AddPanelDict(panel._templateName, panel.Object);
    }

    public void AddPanelDict(string path, SceneObject panelGO)
    {
        if (string.IsNullOrEmpty(path))
            return;
        if (!panelDict.TryGetValue(path, out var kept))
            panelDict[path] = kept = [];
        if (kept.Contains(panelGO))
            return;
        kept.Add(panelGO);
        My.KeptInOrder.Add((path, panelGO));
        if (My.KeptInOrder.Count > MostKeptPanels)
            DestroyOldestKept();
    }

    /// <summary>Destroys the closed panels, so that the next opening makes them anew, in the player's new language.</summary>
    public static void DestroyAllKept()
    {
        while (My.KeptInOrder.Count > 0)
            DestroyOldestKept();
    }

    private static void DestroyOldestKept()
    {
        var (path, panel) = My.KeptInOrder[0];
        My.KeptInOrder.RemoveAt(0);
        // Its owner may have put it on the stack again without asking for it by its template.
        if (
            panelDict.TryGetValue(path, out var kept)
            && kept.Remove(panel)
            && panel.Exists()
            && !panel.Active
            && !uiList.Any(open => open.Object == panel)
        )
            panel.Destroy();
    }

    private IEnumerator Routine_HideUICB(PopupUIBase panel, bool showLastUI)
    {
        yield return My.Closing = StartRoutine(HideUICallBack(panel, true));
        PlayPageFlip(1);
        if (!HasUIInStack)
            ProgressCallBack();
        // A panel that was hidden by another than this one has nobody else who would show it again.
        else if (showLastUI || !isShowingPanel && uiList.First!.Value is { isShowUI: false })
            yield return ShowStackFirstUI(panel.HideTweenTime);
    }

    private static void WithdrawGreeting()
    {
        var (panel, opening, withdrawn) = My.Greeting!.Value;
        opening.Stop();
        Take(panel);
        Instance!.ReleaseAtOnce(panel);
        QuitBgBlur();
        withdrawn();
    }

    private float HideAndRelease(PopupUIBase? panel)
    {
        if (!panel.Exists())
            return 0;
        StartRoutine(HideUICallBack(panel, true));
        return panel.HideTweenTime;
    }

    private float ReleaseAtOnce(PopupUIBase panel)
    {
        if (panel.Exists())
        {
            Call(panel, static panel => panel.OnHideBegin());
            panel.DeactiveUI();
            Call(panel, static panel => panel.OnHideEnd());
            Call(panel, static panel => panel.OnRemove());
            CycleSceneObject(panel);
        }
        return 0;
    }

    private static PopupUIBase TakeFirst()
    {
        var first = uiList.First!.Value;
        Take(first);
        return first;
    }

    // A panel that was only waiting at the bottom of the stack would never be shown.
    private static bool Take(PopupUIBase panel)
    {
        bool wasOpen = uiList.Remove(panel);
        if (wasOpen && !HasUIInStack)
            isShowingPanel = false;
        return wasOpen;
    }
}
