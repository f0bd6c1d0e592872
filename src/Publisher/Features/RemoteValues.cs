using System.Globalization;
using System.Text.Json.Nodes;

namespace Zuvivi.Publisher;

/// <summary>The remote configuration: plain values from a file, dated ones from the calendar.</summary>
internal sealed class RemoteValues : IServiceFeature
{
    private readonly Dictionary<string, string> plain = [];
    private readonly ServiceCalendar calendar;

    public RemoteValues(ServiceSetup setup, ServiceCalendar calendar)
    {
        this.calendar = calendar;
        foreach (var (key, value) in ServiceJson.Authored<JsonObject>(setup, "remote.json") ?? [])
            if (value is not null)
                plain[key] = TextOf(value);
        plain["check_version"] = setup.Version;
        if (ServiceJson.Authored<JsonObject>(setup, "services.json")?["testers"] is JsonArray { Count: > 0 } testers)
            plain["Test_UncheckVersion_1"] = ServiceJson.Write(new JsonObject { ["uid"] = testers.DeepClone() });
    }

    public void AddTo(ServiceTable table)
    {
        table.Operations["getRemoteConfigInt"] = arguments =>
            int.TryParse(Find(arguments.Text(0)), CultureInfo.InvariantCulture, out int number) ? number : 0;
        table.Operations["getRemoteConfigString"] = arguments => Find(arguments.Text(0)) ?? "";
    }

    /// <summary>The value as the game reads it. The calendar wins.</summary>
    public string? Find(string key) => calendar.Find(key) is { } dated ? TextOf(dated) : plain.GetValueOrDefault(key);

    private static string TextOf(JsonNode value) =>
        value is JsonValue text && text.TryGetValue(out string? written) ? written : ServiceJson.Write(value);
}
