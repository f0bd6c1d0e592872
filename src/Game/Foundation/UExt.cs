using System.Diagnostics.CodeAnalysis;

namespace Zuvivi.Foundation;

/// <summary>General extension methods.</summary>
public static partial class UExt
{
    public static bool IsNullOrEmpty([NotNullWhen(false)] this string? str) => string.IsNullOrEmpty(str);

    public static bool IsNullOrEmpty<T>([NotNullWhen(false)] this ICollection<T>? list) => list is not { Count: > 0 };

    /// <summary>Adds the entry, or replaces its value.</summary>
    public static void SetKeyValue<TKey, TValue>(this IDictionary<TKey, TValue>? dict, TKey key, TValue value)
    {
        if (dict is not null)
            dict[key] = value;
    }

    /// <summary>Adds the entry unless the key is there already. The number 0 and a null text are no keys.</summary>
    public static void AddKeyValue<TKey, TValue>(this IDictionary<TKey, TValue>? dict, TKey key, TValue value)
    {
        if (dict is not null && key is not (null or 0) && !dict.ContainsKey(key))
            dict.Add(key, value);
    }

    public static void TryRemove<TKey, TValue>(this IDictionary<TKey, TValue>? dict, TKey? t)
    {
        if (t is not null)
            dict?.Remove(t);
    }

    /// <summary>Appends an element that isn't in the list yet.</summary>
    public static void TryAdd<T>(this List<T> list, T? t)
    {
        if (t is not null && !list.Contains(t))
            list.Add(t);
    }

    /// <summary>A new array with the same elements; null for an empty one.</summary>
    public static T[]? Copy<T>(this T[]? source) => source.IsNullOrEmpty() ? null : [.. source];

    /// <summary>A new list with the same texts; null for an empty array.</summary>
    public static List<string>? ToList(string[]? array) => array.IsNullOrEmpty() ? null : [.. array];

    /// <summary>A new dictionary whose entries stand in the comparer's order.</summary>
    public static Dictionary<TKey, TValue>? DictionarySort<TKey, TValue>(
        this Dictionary<TKey, TValue>? dict,
        Comparison<KeyValuePair<TKey, TValue>> comparer
    )
        where TKey : notnull
    {
        if (dict.IsNullOrEmpty())
            return dict;
        var pairs = dict.ToList();
        pairs.Sort(comparer);
        return new Dictionary<TKey, TValue>(pairs);
    }
}
