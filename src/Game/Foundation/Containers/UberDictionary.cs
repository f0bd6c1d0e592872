using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Zuvivi.Foundation;

/// <summary>A lenient dictionary: a missing key reads as the default, and a duplicate key is reported and overwritten.</summary>
public partial class UberDictionary<TKey, TValue>(
    string? nameOfDictionaryForDebugging = null,
    string? locationOfDictionaryForDebugging = null
) : IDictionary<TKey, TValue>
    where TKey : notnull
{
    private readonly Dictionary<TKey, TValue> m_dictionary = [];

    /// <summary>Its name in error messages.</summary>
    public string? m_nameForDebugging { get; } = nameOfDictionaryForDebugging;

    public ICollection<TKey> Keys => m_dictionary.Keys;

    public ICollection<TValue> Values => m_dictionary.Values;

    public int Count => m_dictionary.Count;

    public bool IsReadOnly => false;

    public TValue? this[TKey key]
    {
        get => m_dictionary.GetValueOrDefault(key);
        set => m_dictionary[key] = value!;
    }

    TValue IDictionary<TKey, TValue>.this[TKey key]
    {
        get => this[key]!;
        set => this[key] = value;
    }

    /// <summary>Adds a pair. A key that is there already is reported, and its value replaced.</summary>
    public void Add(TKey key, TValue value)
    {
        if (!m_dictionary.TryAdd(key, value))
        {
            Session.Log.Error("key repeat error!!!!key:" + key);
            m_dictionary[key] = value;
        }
    }

    /// <summary>Adds a pair; a key that is there already throws.</summary>
    public void Add(KeyValuePair<TKey, TValue> item) => m_dictionary.Add(item.Key, item.Value);

    public bool Remove(TKey key) => m_dictionary.Remove(key);

    public bool Remove(KeyValuePair<TKey, TValue> item) => Contains(item) && m_dictionary.Remove(item.Key);

    public bool ContainsKey(TKey key) => m_dictionary.ContainsKey(key);

    public bool Contains(KeyValuePair<TKey, TValue> item) =>
        m_dictionary.TryGetValue(item.Key, out var value) && EqualityComparer<TValue>.Default.Equals(value, item.Value);

    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value) => m_dictionary.TryGetValue(key, out value);

    public void Clear() => m_dictionary.Clear();

    public void CopyTo(KeyValuePair<TKey, TValue>[] array, int arrayIndex) =>
        ((ICollection<KeyValuePair<TKey, TValue>>)m_dictionary).CopyTo(array, arrayIndex);

    /// <summary>The keys as texts, in the order of the pairs.</summary>
    public string[] GetKeysAsStrings() => [.. m_dictionary.Keys.Select(key => key.ToString() ?? "")];

    public Dictionary<TKey, TValue>.Enumerator GetEnumerator() => m_dictionary.GetEnumerator();

    IEnumerator<KeyValuePair<TKey, TValue>> IEnumerable<KeyValuePair<TKey, TValue>>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
