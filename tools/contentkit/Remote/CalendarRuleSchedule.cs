using System.Text.Json.Nodes;

namespace Zuvivi.Tools.Contents;

/// <summary>The values of services/calendar.</summary>
internal sealed class CalendarRuleSchedule : ISchedule
{
    public IEnumerable<ScheduleEntry> OpenAt(DateTime time, GameContent content) =>
        from found in RemoteValueCheck.Rules(content, new FaultList())
        let window = found.Rule.At(time)
        where time >= window.Notice && time < window.End && !IsClosed(found.Rule.Value(window))
        select time < window.Start
            ? new ScheduleEntry(found.Rule.Key, window.Start, IsNotice: true)
            : new ScheduleEntry(found.Rule.Key, window.End);

    // A rule may also say that a store is closed.
    private static bool IsClosed(JsonNode value) =>
        value is JsonArray stores && stores.All(static store => store?["OpenState"] is JsonValue state && !state.GetValue<bool>());
}
