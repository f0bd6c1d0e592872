/*
 * Sets a panel up as unique and immediate, sends its showing and hiding to the UI manager, and
 * supplies the two coroutines that switch its object on or off. ShowUIPanel and HideUIPanel do
 * nothing while there is no manager.
 */
using System.Collections;

namespace Zuvivi.Ui;

/// <summary>A panel that stands alone and comes and goes within a frame.</summary>
public abstract class UIPanelBase : PopupUIBase
{
    public override void InitPanel()
    {
        InitByDefaultFormat();
        SetUIInfo(UIPriority.Unique, UITweenSpeed.Immediate);
        SetCustomTweenTime(0, 0);
        IsInit = true;
    }

    public virtual void PreloadUI() { }

    public virtual void ShowUIPanel() => UIManager.Instance?.OpenUIPanel(this, ShowUIType.AddFirst);

    public virtual void HideUIPanel() => UIManager.Instance?.CloseUIPanel(this);

    public override IEnumerator ShowPopupTween()
    {
        // The flag and the object change before the yield, so both hold from the coroutine's first
        // step.
        isShowUI = true;
        Object.SetActive(true);
        yield return null;
    }

    public override IEnumerator HidePopupTween()
    {
        isShowUI = false;
        Object.SetActive(false);
        yield return null;
    }
}
