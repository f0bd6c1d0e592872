namespace Zuvivi.Offers;

/// <summary>Base of the dated offers' panels: a title, a countdown, and closing when nothing is left to show.</summary>
public abstract class OfferPanel : PopupUIBase
{
    [Authored] protected Label title { get; set; } = null!;
    [Authored] private KitCountdown timer { get; set; } = null!;

    public override void InitPanel()
    {
        base.InitPanel();
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
    }

    public override void OnShowBegin() => Redraw();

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
