using System.Text.Json;
using System.Text.Json.Nodes;

namespace Zuvivi.Tools.Contents;

/// <summary>Makes each live event's remote value from the shared parts in the folder "events"; its README tells how.</summary>
internal sealed class EventFiles
{
    public const string FolderName = "events";

    private readonly string folder;

    public EventFiles(string contentFolder, FaultList faults)
    {
        folder = Path.Combine(contentFolder, FolderName);
        FilePath = Path.Combine(folder, "events.json");
        if (!File.Exists(FilePath))
            return;
        try
        {
            foreach (var (name, places) in Parse(File.ReadAllText(FilePath)).Deserialize<Dictionary<string, Dictionary<string, string>>>()!)
                Settings[name] = Compose(name, places);
        }
        catch (Exception e) when (e is JsonException or IOException)
        {
            faults.Add(FilePath, 1, 1, e.Message);
        }
    }

    public string FilePath { get; }

    /// <summary>The remote values by the events' names.</summary>
    public Dictionary<string, JsonObject> Settings { get; } = new(StringComparer.Ordinal);

    private static JsonObject Parse(string text) =>
        JsonNode.Parse(text, null, ServiceFiles.Authored) as JsonObject ?? throw new JsonException("a file of this folder holds an object");

    private JsonObject Compose(string name, Dictionary<string, string> places)
    {
        places["name"] = name;
        places.TryAdd("items", name);
        var settings = new JsonObject();
        foreach (string part in places.GetValueOrDefault("parts", "").Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            string text = File.ReadAllText(Path.Combine(folder, "parts", part + ".json"));
            Overlay(
                settings,
                Parse(places.Aggregate(text, (filled, place) => filled.Replace($"{{{place.Key}}}", place.Value, StringComparison.Ordinal)))
            );
        }
        if (
            settings.Remove("scores", out var scores)
            && settings.Remove("rewards", out var rewards)
            && (scores, rewards) is (JsonArray thresholds, JsonArray steps)
        )
        {
            foreach (var (score, step) in thresholds.Zip(steps))
                step!["score"] = score?.DeepClone();
            settings["progressSetting"] = steps;
        }
        return settings;
    }

    private static void Overlay(JsonObject below, JsonObject above)
    {
        foreach (var (key, value) in above)
        {
            if (value is JsonObject members)
                Overlay(below[key] as JsonObject ?? (JsonObject)(below[key] = new JsonObject()), members);
            else if (value is JsonValue leaf && leaf.TryGetValue(out string? text) && text.StartsWith('='))
                below[key] = new JsonArray([
                    .. GameUtil.GetGiftRewards(text[1..]).Select(reward => new JsonObject { ["item"] = reward.name, ["num"] = reward.num }),
                ]);
            else
                below[key] = value?.DeepClone();
        }
    }
}
