using System.Text.Json;
using System.Text.Json.Nodes;

namespace Zuvivi.Tools.Contents;

/// <summary>
/// The authored files of the publisher's services. A folder such as "remote" holds one file for each feature, and the
/// services read them joined as "remote.json": objects by their keys, arrays one after the other.
/// </summary>
internal sealed class ServiceFiles
{
    public static readonly JsonDocumentOptions Authored = new()
    {
        CommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        AllowDuplicateProperties = false,
    };

    public ServiceFiles(string folder, FaultList faults)
    {
        if (!Directory.Exists(folder))
            return;
        foreach (string path in Directory.EnumerateFiles(folder, "*.json", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            string name = Path.ChangeExtension(Path.GetRelativePath(folder, path).Split(Path.DirectorySeparatorChar)[0], ".json");
            try
            {
                var node = JsonNode.Parse(File.ReadAllText(path), null, Authored) ?? throw new JsonException("the file holds nothing");
                Sources.Add((name, path, node));
                if (!Joined.TryAdd(name, node.DeepClone()))
                    Join(Joined[name], node, fault => faults.Add(path, 1, 1, fault));
            }
            catch (JsonException e)
            {
                faults.Add(path, (int)(e.LineNumber ?? 0) + 1, (int)(e.BytePositionInLine ?? 0) + 1, e.Message);
            }
        }
    }

    /// <summary>What the services read, by file name.</summary>
    public Dictionary<string, JsonNode> Joined { get; } = new(StringComparer.Ordinal);

    /// <summary>Each authored file, with the name of the joined file that it goes into.</summary>
    public List<(string Name, string Path, JsonNode Node)> Sources { get; } = [];

    /// <summary>Adds remote values that are made from other files.</summary>
    public void AddRemote(IEnumerable<KeyValuePair<string, JsonObject>> values, Action<string> report)
    {
        if (Joined.TryGetValue("remote.json", out var remote))
            Join(
                remote,
                new JsonObject(values.Select(value => KeyValuePair.Create(value.Key, (JsonNode?)value.Value.DeepClone()))),
                report
            );
    }

    private static void Join(JsonNode all, JsonNode more, Action<string> report)
    {
        switch (all, more)
        {
            case (JsonArray list, JsonArray entries):
                foreach (var entry in entries)
                    list.Add(entry?.DeepClone());
                break;
            case (JsonObject values, JsonObject entries):
                foreach (var (key, value) in entries)
                {
                    if (!values.TryAdd(key, value?.DeepClone()))
                        report($"another file of this folder sets \"{key}\" too");
                }
                break;
            default:
                report("the files of one folder must all hold objects, or all arrays");
                break;
        }
    }
}
