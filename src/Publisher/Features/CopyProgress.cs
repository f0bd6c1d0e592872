using System.Text.Json.Nodes;

namespace Zuvivi.Publisher;

/// <summary>The two figures by which the game compares progress.</summary>
internal readonly record struct CopyProgress(long Score, long Level)
{
    public static CopyProgress Of(string? summary)
    {
        var document = ServiceJson.Object(summary);
        return new(Number("score"), Number("max_unLock_level"));

        long Number(string key) => document?[key] is JsonValue value && value.TryGetValue(out long number) ? number : 0;
    }

    public bool IsAheadOf(CopyProgress other) => Score > other.Score || Level > other.Level;
}
