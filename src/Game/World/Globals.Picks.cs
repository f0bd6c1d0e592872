namespace Zuvivi.Worlds;

public sealed partial class Globals
{
    [Pending] public static T GetEnumValue<T>(string enumValue) where T : struct, Enum => Enum.TryParse<T>(enumValue, out var value) ? value : default;
    [Pending] public static bool IsKindOf<T>(object? obj) => obj is T;
    [Pending] public static T? RandomElement<T>(IList<T>? list) => list is { Count: > 0 } ? list[RandomInt(0, list.Count - 1)] : default;
    [Pending] public static T? RandomElementWeighted<T>(Dictionary<T, float>? weightedList) where T : notnull => default;
    [Pending] public static List<T> RandomizedListCopy<T>(List<T> list) => [.. list];
    [Pending] public static T? RemoveRandomElement<T>(List<T>? list) => default;
}
