using System.Text.Json;
using System.Text.Json.Serialization;

namespace Zuvivi.Seasonal;

/// <summary>The time table of the seasons.</summary>
public sealed class LeafActivityTimeData
{
    public const string DataFileName = "LeafActivityTimeData.json";

    private static readonly JsonSerializerOptions format = new() { IncludeFields = true, Converters = { new JsonStringEnumConverter() } };

    public List<ActivityTimeData?> dataList = [];

    public static LeafActivityTimeData? GetData() =>
        Resources.Load<TextFile>(DataFileName) is { } file ? JsonSerializer.Deserialize<LeafActivityTimeData>(file.Text, format) : null;

    /// <summary>The first window that contains a second.</summary>
    public ActivityTimeData? Find(long second)
    {
        foreach (var window in dataList)
            if (window is not null && window.Contains(second))
                return window;
        return null;
    }
}
