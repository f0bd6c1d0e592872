namespace Zuvivi.Tools.Contents;

/// <summary>The two live events of a week.</summary>
internal sealed class WeeklyEventSchedule : ISchedule
{
    private static readonly (string Key, EventElfType Type)[] cycles =
    [
        (RemoteConfig.AnimalCycleConfig, EventElfType.Animal),
        (RemoteConfig.PriencessCycleConfig, EventElfType.Princess),
    ];

    public IEnumerable<ScheduleEntry> OpenAt(DateTime time, GameContent content)
    {
        foreach (var (key, type) in cycles)
        {
            if (
                content.Services.Joined.GetValueOrDefault("remote.json")?[key] is not { } value
                || Json.Read<EventCycleConfig>(value.ToJsonString())?.EventAt(time) is not { } name
            )
                continue;
            var (notice, start, end) = KXEventManager.GetWeeklyWindow(type, time);
            if (notice <= time && time < end)
                yield return time < start
                    ? new ScheduleEntry($"event {name}", start, IsNotice: true)
                    : new ScheduleEntry($"event {name}", end);
        }
    }
}
