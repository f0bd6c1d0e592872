using System.Globalization;

namespace Zuvivi.Offers;

/// <summary>Base of the offers that come by an <see cref="OfferRhythm"/> and have a remote switch.</summary>
public abstract class RecurringOffer<TSelf, TConfig> : RemoteOffer<TSelf, TConfig>
    where TSelf : RecurringOffer<TSelf, TConfig>, new()
    where TConfig : class, IRemoteValue
{
    private const string EndFormat = "yyyyMMddHHmmss";

    private readonly OfferRhythm rhythm;
    private readonly HudIcon icon;
    private readonly string switchKey;

    protected RecurringOffer(string key, OfferRhythm rhythm, [Names(ContentKind.Template)] string iconTemplate)
        : base(key) => (this.rhythm, icon, switchKey) = (rhythm, new HudIcon(iconTemplate, HudRow.Offers, ClickIcon), key + "_isOpen");

    /// <summary>Switch, value and schedule all allow the offer.</summary>
    public virtual bool IsOpen => IsInWindow && IsRemoteOpen() && GetConfig() is not null;

    /// <summary>The current window's end as it is stored; between windows the present, so that a late order isn't taken for one of the next window.</summary>
    protected string EndText => (IsInWindow ? GetCurrentPackEndTime() : TimeUtils.UtcNow).ToString(EndFormat, CultureInfo.InvariantCulture);

    protected bool IsInWindow => rhythm.IsOpen(TimeUtils.UtcNow, GameUtil.GetFirstLoginTime());

    public bool IsRemoteOpen() => bool.TryParse(RemoteConfig.Instance.TryGetRemoteConfig(switchKey), out bool isOn) && isOn;

    public DateTime GetCurrentPackEndTime() => rhythm.End(TimeUtils.UtcNow, GameUtil.GetFirstLoginTime());

    public string GetCountDownTime() => UIUtil.GetFormatTime_BySecond_TwoUnit(GetCurrentPackEndTime() - TimeUtils.UtcNow).TrimStart();

    public virtual void TryShowBtn()
    {
        if (icon.Offer(IsOpen) is not null)
            LifeCycleMgr.Instance.RegisterEvent(ActionType.PerOneSecond, SetUpdate, true);
    }

    public void SetUpdate() => icon.Offer(IsOpen)?.CountDown(GetCountDownTime());

    /// <returns>The epoch for a text of another form.</returns>
    protected static DateTime ParseEnd(string text) => TimeUtils.ParseTime(text, EndFormat);

    protected static void OpenPanel([Names(ContentKind.Panel)] string panel, string page, bool isAutoOpen, int? billingId = null)
    {
        UIManager.Instance!.OpenUIPanel(panel);
        var action = isAutoOpen ? QVAnalyticsHelper.ActionType.AutoOpen : QVAnalyticsHelper.ActionType.Open;
        QVAnalyticsHelper.TrackBillStatistics(page, action, page + "Open", billingId?.ToString(CultureInfo.InvariantCulture));
    }

    protected abstract void ClickIcon();
}
