namespace Zuvivi.Offers;

/// <summary>Base of the dated offers' panels: a title, a countdown, and closing when nothing is left to show.</summary>
public abstract class OfferPanel : PopupUIBase
{
    [Authored]
    protected Label title { get; set; } = null!;

    [Authored]
    private KitCountdown timer { get; set; } = null!;

    /// <summary>The offer's own event, which redraws the panel while it shows.</summary>
    protected virtual event Action? Changed
    {
        add { }
        remove { }
    }

    public override void InitPanel()
    {
        base.InitPanel();
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
    }

    public override void OnShowBegin()
    {
        Changed -= Redraw;
        Changed += Redraw;
        Redraw();
    }

    public override void OnHideBegin() => Changed -= Redraw;

    protected override void OnDestroyed() => Changed -= Redraw;

    protected void Redraw()
    {
        if (Fill() is { } end)
            timer.Run(new TimeStamp(end), TimeIsUp);
        else
            ClickCloseBtnEvent();
    }

    /// <returns>The end of the countdown; null closes the panel.</returns>
    protected abstract DateTime? Fill();

    protected virtual void TimeIsUp() => ClickCloseBtnEvent();
}
