/*
 * Runs a panel's entrance and exit as routines that move or scale the container while the mask
 * fades. Both choose by _uiTweenSpeed: Normal zooms, Slow slides. They set isShowUI before they
 * first wait, so other code sees the new state while the motion still runs. Hiding ends in
 * DeactiveUI, which switches the object off; showing needs the container and mask that InitPanel
 * finds.
 */
using System.Collections;

namespace Zuvivi.Ui;

// The panels' show and hide transitions.
public abstract partial class PopupUIBase
{
    protected Vector3 _defaultContainerPos = Vector3.Zero;
    protected Vector3 _defaultContainerScale = Vector3.One;

    // Depth stays, or live items in the panel would lose their order.
    protected Vector3 _startContainerScale = new(0.001f, 0.001f, 1);

    private Vector3 _startContainerPos => new(0, -ScreenHeight / 2, 0);

    /// <summary>
    /// Leaving goes twice as far as entering: with a height of 1080 a sliding panel starts at y
    /// -540 and ends at -1080.
    /// </summary>
    private Vector3 _endContainerPos => new(0, -ScreenHeight, 0);

    // In units of the interface, which has more of them in a narrow window.
    private float ScreenHeight => Object.GetAbove<UiRoot>()?.Height ?? 1080;

    public virtual IEnumerator ShowPopupTween()
    {
        // A panel shown before its setup is set up here, since the container and mask would still
        // be missing.
        if (!IsInit)
        {
            Session.Log.Error($"is not init ({Object})");
            InitPanel();
        }
        isShowUI = true;
        if (!isShowUseTween || !_mainContainer.Exists())
        {
            ShowAtOnce();
            yield break;
        }
        if (!Object.Active)
            Object.SetActive(true);
        var container = _mainContainer;
        switch (_uiTweenSpeed)
        {
            case UITweenSpeed.Immediate:
                // A tween left from an earlier show or hide would go on changing the container
                // after these values are set.
                Tweener.Stop(container);
                (container.LocalPosition, container.LocalScale) = (_defaultContainerPos, _defaultContainerScale);
                ShowMask(1);
                yield break;
            case UITweenSpeed.Normal:
                // The mask is full after half the time, 0.125 of the default 0.25 seconds, while
                // the container still grows.
                ShowMask(0.001f, 1, ShowTweenTime / 2);
                (container.LocalPosition, container.LocalScale) = (_defaultContainerPos, _startContainerScale);
                Tweener.Stop(container);
                Tween.ScaleTo(container, "ShowPopup", ShowTweenTime, _defaultContainerScale.X, _defaultContainerScale.Y, EaseKind.BackOut);
                yield return Wait.Seconds(ShowTweenTime);
                yield break;
            case UITweenSpeed.Slow:
                ShowMask(0.001f, 1, ShowTweenTime / 2);
                (container.LocalPosition, container.LocalScale) = (_startContainerPos, _defaultContainerScale);
                Tweener.Stop(container);
                Tween.MoveTo(container, "ShowPopup", true, ShowTweenTime, _defaultContainerPos.X, _defaultContainerPos.Y, EaseKind.BackOut);
                yield return Wait.Seconds(ShowTweenTime);
                yield break;
            // SetCustomTweenTime leads here, so a panel that calls it needs its own override; this
            // branch only logs and moves nothing.
            default:
                Session.Log.Error("If you want to use UITweenSpeed.custom, you must override ShowUITween");
                yield break;
        }
    }

    public virtual IEnumerator HidePopupTween()
    {
        if (!IsInit)
        {
            Session.Log.Error($"panel is not init ({Object})");
            yield break;
        }
        isShowUI = false;
        if (isHideUseTween && _mainContainer.Exists())
        {
            var container = _mainContainer;
            Tweener.Stop(container);
            // Other speeds skip the motion and the wait, and go straight to the end.
            if (_uiTweenSpeed is UITweenSpeed.Normal or UITweenSpeed.Slow)
            {
                // Fading from the present alpha avoids a jump when the panel closes while still
                // opening. The fade takes 0.01 seconds less than the wait below, 0.19 of 0.2, so
                // it is over before the object is switched off.
                ShowMask(_bgMaskContainer?.Alpha ?? 1, HiddenMask, HideTweenTime - 0.01f);
                if (_uiTweenSpeed == UITweenSpeed.Normal)
                    Tween.ScaleTo(container, "HidePopup", HideTweenTime, _startContainerScale.X, _startContainerScale.Y, EaseKind.BackIn);
                else
                    Tween.MoveTo(
                        container,
                        "HidePopup",
                        true,
                        HideTweenTime - 0.01f,
                        _endContainerPos.X,
                        _endContainerPos.Y,
                        EaseKind.BackIn
                    );
                yield return Wait.Seconds(HideTweenTime);
            }
        }
        // The hook has to come first, because DeactiveUI makes the object inactive.
        HidePopupTweenEnd();
        DeactiveUI();
    }

    private void ShowAtOnce()
    {
        (Object.LocalPosition, Object.LocalScale) = (Vector3.Zero, Vector3.One);
        if (!Object.Active)
            Object.SetActive(true);
        ShowMask(1);
        if (!_mainContainer.Exists())
            return;
        (_mainContainer.LocalPosition, _mainContainer.LocalScale) = (_defaultContainerPos, _defaultContainerScale);
        _mainContainer.Get<TweenAlpha>().SetEnable(false);
    }

    private void ShowMask(float alpha)
    {
        if (!_bgMaskContainer.Exists())
            return;
        _bgMaskContainer.LocalPosition = Vector3.Zero;
        // A fade still running would overwrite the alpha set next.
        _bgMaskContainer.Get<TweenAlpha>().SetEnable(false);
        _bgMaskContainer.Alpha = alpha;
    }

    private void ShowMask(float from, float to, float seconds)
    {
        if (!_bgMaskContainer.Exists())
            return;
        _bgMaskContainer.LocalPosition = Vector3.Zero;
        var fade = _bgMaskContainer.Object.GetOrAdd<TweenAlpha>();
        (fade.From, fade.To, fade.Time) = (from, to, seconds);
        fade.Restart();
    }
}
