using System.Collections;

namespace Zuvivi.Shop;

// The two halves that slide in, and the elf who counts down to the next day's goods.
public sealed partial class Component_UberShop
{
    private const float DesignWidth = 1920;
    private const float ShelfMargin = 40;
    private const float CounterTop = 198;
    private const float HalfCard = 270;
    private const float TopTravel = 300;
    private const float BottomTravel = 800;
    private const float SlideOutTime = 0.18f;

    private bool showTimedShopTip;
    private Routine? tipRoutine;
    private int shownSeconds;

    [Authored]
    private SceneObject topTweenRoot { get; set; } = null!;

    [Authored]
    private SceneObject bottomTweenRoot { get; set; } = null!;

    [Authored]
    private SceneObject rightArea { get; set; } = null!;

    [Authored]
    private SceneObject closeBtn { get; set; } = null!;

    /// <summary>Stands where the tip does while another tab is shown.</summary>
    [Authored]
    private SceneObject keeper { get; set; } = null!;

    [Authored]
    private SceneObject tipGroup { get; set; } = null!;

    [Authored]
    private SceneObject timedShopTipsDialogRoot { get; set; } = null!;

    [Authored]
    private Label timedShopCountdownText { get; set; } = null!;

    private static float Width => UIManager.Instance!.PanelWidth;

    private static float Top => UIManager.Instance!.PanelHeight / 2;

    // A narrow window scales the stall down to its design width; a wide one keeps the tip beside the title.
    private static float TipX => -Math.Min(Width, DesignWidth) / 2;

    public override IEnumerator ShowPopupTween()
    {
        isShowUI = true;
        closeBtn.SetActive(false);
        Object.SetActive(true);
        Slide(0, 0, 1, ShowTweenTime, EaseKind.QuadOut);
        yield return Wait.Seconds(ShowTweenTime + 0.002f);
    }

    public override IEnumerator HidePopupTween()
    {
        isShowUI = false;
        closeBtn.SetActive(false);
        if (isHideUseTween && Object.ActiveInHierarchy)
        {
            HideTimedShopTip(quickly: true);
            Slide(TopTravel, BottomTravel, 0, SlideOutTime, EaseKind.QuadIn);
            yield return Wait.Seconds(0.25f);
        }
        // It may have been opened again meanwhile.
        if (!isShowUI)
            DeactiveUI();
    }

    protected override void OnFrame()
    {
        if (!showTimedShopTip)
            return;
        timedShopCountdownText.Object.Parent!.SetActive(!Since.IsInDoubt);
        var remain = Component_TimedShopMenu.GetRefreshTimeRemain();
        if ((int)remain.TotalSeconds != shownSeconds)
            (shownSeconds, timedShopCountdownText.Text) = ((int)remain.TotalSeconds, UIUtil.GetFormatTime(remain).SpaceUnits());
    }

    private void RegisterScreenChangeEvent()
    {
        rightArea.LocalPosition = new Vector3(Width / 2, Top, 0);
        // The stall shrinks in a narrow window, but its cards scroll instead: there is room above them.
        float counterTop = CounterTop * Math.Min(Width / DesignWidth, 1);
        foreach (var tab in TabButtons)
        {
            var shelf = tab.Shelf.Object;
            shelf.LocalPosition = shelf.LocalPosition with { Y = counterTop + HalfCard };
            tab.Shelf.SetWidth(Width - ShelfMargin);
        }
        if (showTimedShopTip && tipRoutine is null)
            tipGroup.LocalPosition = new Vector3(TipX, Top, 0);
    }

    private void Slide(float up, float down, float maskAlpha, float seconds, EaseKind ease)
    {
        Tweener.Stop(topTweenRoot);
        Tweener.Stop(bottomTweenRoot);
        Tween.MoveTo(topTweenRoot, "SlideTop", true, seconds, 0, Top + up, ease);
        Tween.MoveTo(bottomTweenRoot, "SlideBottom", true, seconds, 0, -Top - down, ease);
        var fade = _bgMaskContainer!.Object.GetOrAdd<TweenAlpha>();
        (fade.From, fade.To, fade.Time) = (_bgMaskContainer.Alpha, maskAlpha, seconds);
        fade.Restart();
    }

    private void MoveOffScreen()
    {
        Tweener.Stop(topTweenRoot);
        Tweener.Stop(bottomTweenRoot);
        topTweenRoot.LocalPosition = new Vector3(0, Top + TopTravel, 0);
        bottomTweenRoot.LocalPosition = new Vector3(0, -Top - BottomTravel, 0);
        closeBtn.SetActive(false);
        ResetShopTip();
    }

    private void ResetShopTip()
    {
        StopTip();
        (showTimedShopTip, shownSeconds) = (false, -1);
        tipGroup.LocalPosition = new Vector3(-Width, Top, 0);
        tipGroup.SetActive(false);
        timedShopTipsDialogRoot.LocalScale = new Vector3(0, 0, 1);
    }

    private void StopTip()
    {
        StopRoutine(tipRoutine);
        tipRoutine = null;
        Tweener.Stop(tipGroup);
        Tweener.Stop(timedShopTipsDialogRoot);
    }

    private void RefreshTip()
    {
        bool isTimed = UberShopSystem.currentTabIndex == TimedTab;
        keeper.SetActive(!isTimed && !tipGroup.Active);
        if (!isTimed)
        {
            HideTimedShopTip(quickly: false);
        }
        else if (!showTimedShopTip && Object.ActiveInHierarchy)
        {
            StopTip();
            showTimedShopTip = true;
            tipGroup.SetActive(true);
            tipRoutine = StartRoutine(ShowTip());
        }
    }

    private void HideTimedShopTip(bool quickly)
    {
        if (!showTimedShopTip)
            return;
        StopTip();
        showTimedShopTip = false;
        tipRoutine = StartRoutine(HideTip(quickly));
    }

    private IEnumerator ShowTip()
    {
        yield return Wait.Seconds(0.5f);
        Tween.MoveTo(tipGroup, "showTimedTipTween", true, 1, TipX, Top);
        yield return Wait.Seconds(1);
        Tween.ScaleTo(timedShopTipsDialogRoot, "showtimedscale", 0.2f, 1, 1, EaseKind.QuadOut);
        tipRoutine = null;
    }

    private IEnumerator HideTip(bool quickly)
    {
        var (shrink, leave) = quickly ? (0.05f, 0.1f) : (0.2f, 1);
        Tween.ScaleTo(timedShopTipsDialogRoot, "hidetimedscale", shrink, 0, 0, EaseKind.QuadIn);
        yield return Wait.Seconds(shrink);
        Tween.MoveTo(tipGroup, "hideTimedTipTween", true, leave, -Width, Top, EaseKind.QuadIn);
        yield return Wait.Seconds(leave);
        tipGroup.SetActive(false);
        keeper.SetActive(UberShopSystem.currentTabIndex != TimedTab);
    }
}
