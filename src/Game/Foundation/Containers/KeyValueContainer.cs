/*
 * Keeps values under keys, each wrapped in an entry object that the map holds. Overwriting changes
 * the value inside the existing entry instead of replacing the entry. A null key is tolerated
 * throughout: reads give the default, and writes and removals do nothing.
 */
namespace Zuvivi.Foundation;

/// <summary>A small key-value store with its own key. Each write says whether it may overwrite; reading a missing key doesn't throw.</summary>
public sealed class KeyValueContainer<TKey, TValue>
{
    private readonly Dictionary<object, DataObject> dataMap = [];

    public KeyValueContainer() { }

    public KeyValueContainer(TKey containerKey) => ContainerKey = containerKey;

    public TKey? ContainerKey { get; set; }

    /// <summary>
    /// A stored default looks the same as a missing key; Contains tells them apart.
    /// </summary>
    public TValue? Get(TKey? key) => key is not null && dataMap.TryGetValue(key, out var entry) ? entry.Value : default;

    public void Put(TKey? key, TValue value, bool updateIfExists)
    {
        if (key is null)
            return;
        // A new key is added whatever the flag says.
        if (!dataMap.TryGetValue(key, out var entry))
            dataMap.Add(key, new DataObject(key, value));
        else if (updateIfExists)
            entry.Value = value;
    }

    public void Remove(TKey? key)
    {
        if (key is not null)
            dataMap.Remove(key);
    }

    public bool Contains(TKey? key) => key is not null && dataMap.ContainsKey(key);

    public void Clear() => dataMap.Clear();

    public int Count() => dataMap.Count;

    public sealed class DataObject(TKey key, TValue value)
    {
        public TKey Key { get; set; } = key;

        public TValue Value { get; set; } = value;
    }
}
