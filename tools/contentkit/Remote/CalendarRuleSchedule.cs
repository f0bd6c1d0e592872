namespace Zuvivi.Tools.Contents;

/// <summary>The values of services/calendar.</summary>
internal sealed class CalendarRuleSchedule : ISchedule
{
    public IEnumerable<ScheduleEntry> OpenAt(DateTime time, GameContent content) =>
        from found in RemoteValueCheck.Rules(content, new FaultList())
        let window = found.Rule.At(time)
        where time >= window.Notice && time < window.End
        select time < window.Start ? new ScheduleEntry(found.Rule.Key, window.Start, IsNotice: true) : new ScheduleEntry(found.Rule.Key, window.End);
}
