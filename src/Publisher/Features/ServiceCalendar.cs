using System.Text.Json;
using System.Text.Json.Nodes;

namespace Zuvivi.Publisher;

/// <summary>Dated remote values: the rules say when, the calendar fills in the year.</summary>
internal sealed class ServiceCalendar
{
    private readonly ILookup<string, CalendarRule> rules;
    private readonly ServiceClock clock;

    public ServiceCalendar(ServiceSetup setup, ServiceClock clock)
    {
        this.clock = clock;
        var read = new List<CalendarRule>();
        foreach (var written in ServiceJson.Authored<JsonArray>(setup, "calendar.json") ?? [])
        {
            try
            {
                read.Add(new CalendarRule(written!.AsObject()));
            }
            catch (Exception error) when (error is FormatException or InvalidOperationException or NullReferenceException or JsonException)
            {
                setup.Report($"calendar.json, rule {read.Count + 1}: {error.Message}");
            }
        }
        rules = read.ToLookup(rule => rule.Key);
    }

    /// <summary>The value of the running window, else of the nearer one.</summary>
    public JsonNode? Find(string key)
    {
        if (!rules.Contains(key))
            return null;
        var now = clock.Now;
        var (rule, window) = rules[key].Select(rule => (Rule: rule, Window: rule.At(now))).MinBy(found => found.Window.Distance(now));
        return rule.Value(window);
    }
}
