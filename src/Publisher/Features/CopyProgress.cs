using System.Text.Json.Nodes;

namespace Zuvivi.Publisher;

/// <summary>The two figures by which the game compares progress, and when they were written.</summary>
internal readonly record struct CopyProgress(long Score, long Level, string Time)
{
    public static CopyProgress Of(string? summary)
    {
        var document = ServiceJson.Object(summary);
        return new(Number("score"), Number("max_unLock_level"), document?["last_time"]?.ToString() ?? "");

        long Number(string key) => document?[key] is JsonValue value && value.TryGetValue(out long number) ? number : 0;
    }

    public bool IsAheadOf(CopyProgress other) => Score > other.Score || Level > other.Level;

    /// <summary>Equal progress, written later. The times sort as text.</summary>
    public bool IsNewerThan(CopyProgress other) => (Score, Level) == (other.Score, other.Level) && string.CompareOrdinal(Time, other.Time) > 0;
}
