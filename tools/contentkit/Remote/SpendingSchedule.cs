namespace Zuvivi.Tools.Contents;

/// <summary>The monthly days of the two spending activities.</summary>
internal sealed class SpendingSchedule : ISchedule
{
    public IEnumerable<ScheduleEntry> OpenAt(DateTime time, GameContent content)
    {
        (string Key, bool IsOpen, DateTime End)[] all =
        [
            (
                RemoteConfig.CumulativePayment_Custom,
                CumulativePaymentManager.Monthly.Contains(time),
                CumulativePaymentManager.Monthly.End(time)
            ),
            (DiamondScoreCards.MonthlyKey, DiamondDepleteManager.Monthly.Contains(time), DiamondDepleteManager.Monthly.End(time)),
        ];
        return all.Where(each => each.IsOpen && content.Services.Joined.GetValueOrDefault("remote.json")?[each.Key] is not null)
            .Select(each => new ScheduleEntry(each.Key, each.End));
    }
}
