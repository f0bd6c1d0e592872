using System.Globalization;

namespace Zuvivi.Player;

// The game itself doesn't call these.
public sealed partial class SaveData_Event
{
    /// <summary>The event is over, but its rewards can still be taken.</summary>
    public bool IsEventRewardTime() => TimerService.Instance.UtcNow() - End is { Ticks: > 0, TotalDays: < 1 };

    /// <summary>A name for this one time of an event that comes again and again.</summary>
    public string? GetPeriodsNumberKey() =>
        m_eventType.Length == 0 || m_timeOfEventEnd <= 0
            ? null
            : string.Create(CultureInfo.InvariantCulture, $"{m_eventType}_{End:yyyyMMdd}");
}
