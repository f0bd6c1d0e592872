using System.Collections;

namespace Zuvivi.Foundation;

/// <summary>
/// Keys and values in the order of their first setting. A camp has thousands of small ones, and they live from one save to
/// the next: so a small one is a single short list, and only a large one gets an index.
/// </summary>
public sealed class SyncTree(int capacity = 0) : IEnumerable<KeyValuePair<string, object?>>
{
    private const int LongestSearch = 24;

    private KeyValuePair<string, object?>[] entries = capacity == 0 ? [] : new KeyValuePair<string, object?>[capacity];
    private Dictionary<string, int>? places;

    public SyncTree(IEnumerable<KeyValuePair<string, object?>> source)
        : this()
    {
        foreach (var (key, value) in source)
            this[key] = value;
    }

    public int Count { get; private set; }

    public IEnumerable<string> Keys => this.Select(entry => entry.Key);

    public IEnumerable<object?> Values => this.Select(entry => entry.Value);

    /// <summary>The value of a key; null when there is none.</summary>
    public object? this[string key]
    {
        get => TryGetValue(key, out object? value) ? value : null;
        set
        {
            int place = Find(key);
            if (place >= 0)
                entries[place] = new(key, value);
            else
                Add(key, value);
        }
    }

    public bool ContainsKey(string key) => Find(key) >= 0;

    public bool TryGetValue(string key, out object? value)
    {
        int place = Find(key);
        value = place >= 0 ? entries[place].Value : null;
        return place >= 0;
    }

    /// <summary>Adds a key that isn't there yet. A list can do without looking for it.</summary>
    public void Add(string key, object? value)
    {
        if (Count == entries.Length)
            Array.Resize(ref entries, Math.Max(4, Count * 2));
        places?.Add(key, Count);
        entries[Count++] = new(key, value);
    }

    public void Remove(string key)
    {
        int place = Find(key);
        if (place < 0)
            return;
        Array.Copy(entries, place + 1, entries, place, --Count - place);
        entries[Count] = default;
        places = null;
    }

    /// <summary>A copy of it and all trees in it. Other values are shared.</summary>
    public SyncTree DeepCopy()
    {
        var copy = Copy();
        foreach (ref var entry in copy.entries.AsSpan(0, Count))
        {
            if (entry.Value is SyncTree nested)
                entry = new(entry.Key, nested.DeepCopy());
        }
        return copy;
    }

    /// <summary>A copy that shares the trees in it.</summary>
    public SyncTree Copy() => new() { entries = entries.AsSpan(0, Count).ToArray(), Count = Count };

    public ReadOnlySpan<KeyValuePair<string, object?>> AsSpan() => entries.AsSpan(0, Count);

    public IEnumerator<KeyValuePair<string, object?>> GetEnumerator() => entries.Take(Count).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private int Find(string key)
    {
        if (Count > LongestSearch)
        {
            if (places is null)
            {
                places = new Dictionary<string, int>(entries.Length);
                for (int i = 0; i < Count; i++)
                    places.Add(entries[i].Key, i);
            }
            return places.GetValueOrDefault(key, -1);
        }
        for (int i = 0; i < Count; i++)
        {
            if (entries[i].Key == key)
                return i;
        }
        return -1;
    }
}
