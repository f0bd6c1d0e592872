using System.Text.Json;
using System.Text.Json.Serialization;

namespace Zuvivi.Content;

/// <summary>The catalogue of all bundles.</summary>
public sealed class AssetMapObject
{
    [JsonPropertyName("version")]
    public long Version { get; init; }

    [JsonPropertyName("bundles")]
    public BundleInfo[] Bundles { get; init; } = [];

    /// <summary>Reads a catalogue. One that isn't whole, or names a file outside the bundles' folder, is refused.</summary>
    public static AssetMapObject Parse(string json)
    {
        var map = JsonSerializer.Deserialize<AssetMapObject>(json) ?? throw new JsonException("The catalogue is empty.");
        foreach (var bundle in map.Bundles)
        {
            if (bundle is not { Name: not null, Assets: not null, Deps: not null })
                throw new JsonException("A bundle of the catalogue lacks its name or its lists.");
            if (!IsPlainFileName(bundle.Name))
                throw new JsonException($"The catalogue names a bundle that is no plain file name: {bundle.Name}");
        }
        return map;
    }

    public string ToJson() => JsonSerializer.Serialize(this);

    private static bool IsPlainFileName(string name) =>
        name is [not '.', ..] && name.Length <= 100 && name.All(c => char.IsAsciiLetterOrDigit(c) || c is '.' or '_' or '-');
}
