using System.Globalization;

namespace Zuvivi.Events;

/// <summary>Reads the loose JSON values of the rank service's replies, saves and settings.</summary>
internal static class RankJson
{
    public static string? Text(Dictionary<string, object?> values, string name) => Json.TextOf(values.GetValueOrDefault(name));

    /// <summary>0 when it is absent or unreadable.</summary>
    public static int Number(Dictionary<string, object?> values, string name) => Number(Text(values, name));

    public static int Number(string? text) => int.TryParse(text, CultureInfo.InvariantCulture, out int number) ? number : 0;

    public static bool Flag(Dictionary<string, object?> values, string name) => bool.TryParse(Text(values, name), out bool flag) && flag;

    /// <summary>The members of a group list, without the null ones.</summary>
    public static IEnumerable<Dictionary<string, object?>> Members(object? data) =>
        (EventLevelFirestoreRank.GetData<Dictionary<string, object?>>(data) ?? []).Values.OfType<Dictionary<string, object?>>();
}
