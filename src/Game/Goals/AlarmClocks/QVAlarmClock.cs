namespace Zuvivi.Goals;

/// <summary>One alarm clock on offer.</summary>
/// <param name="timeout">Seconds that the offer lasts once its item lies on the board.</param>
/// <param name="discount">The percentage on the offer's badge.</param>
public sealed class QVAlarmClock(string id, int timeout, int discount)
{
    public string id { get; } = id;

    /// <summary>The save id of the pack that buys it.</summary>
    public string iapId => id;

    public string templateName { get; } = QVAlarmClockManager.OfferItem;

    public int sleepReduction { get; } = QVAlarmClockManager.ReductionPerClock;

    public int timeout { get; } = timeout;

    public int discount { get; } = discount;

    public string attachedDrawnObjectGuid { get; set; } = "";

    /// <summary>Sends a step of the offer to the analytics funnel.</summary>
    internal void Track(string type) =>
        QVAnalyticsHelper.SendAlarmFunnelEvent(type, id, ulong.TryParse(attachedDrawnObjectGuid, out ulong guid) ? guid : 0);
}
