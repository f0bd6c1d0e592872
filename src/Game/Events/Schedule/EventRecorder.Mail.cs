namespace Zuvivi.Events;

public static partial class EventRecorder
{
    [Pending] public static DateTime GetEndTime(string eventName) => TimeUtils.EpochTime;
}
