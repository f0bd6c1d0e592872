using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Zuvivi.Publisher;

/// <summary>JSON serialisation for messages to the game.</summary>
internal static class ServiceJson
{
    private static readonly JsonSerializerOptions options = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };
    private static readonly JsonDocumentOptions authored = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    public static string Write(JsonNode node) => node.ToJsonString(options);

    /// <summary>The game splits messages at every vertical bar, so bars are escaped. In JSON a bar only occurs in strings.</summary>
    public static string WithoutBars(string json) => json.Replace("|", "\\u007c");

    /// <summary>Parses a JSON object; null when the text isn't one.</summary>
    public static JsonObject? Object(string? json)
    {
        if (string.IsNullOrEmpty(json))
            return null;
        try
        {
            return JsonNode.Parse(json) as JsonObject;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    public static bool IsObject(string json)
    {
        try
        {
            using var document = JsonDocument.Parse(json);
            return document.RootElement.ValueKind == JsonValueKind.Object;
        }
        catch (JsonException)
        {
            return false;
        }
    }

    /// <summary>Reads an authored file; a fault in it is reported and the file left out.</summary>
    public static T? Authored<T>(ServiceSetup setup, string file)
        where T : JsonNode
    {
        if (setup.Content(file) is not { } text)
            return null;
        try
        {
            if (JsonNode.Parse(text, null, authored) is T found)
                return found;
            setup.Report($"{file} doesn't hold what it should");
        }
        catch (JsonException error)
        {
            setup.Report($"{file} can't be read: {error.Message}");
        }
        return null;
    }
}
