using System.Globalization;

namespace Zuvivi.Foundation;

/// <summary>
/// A tree of values under text keys, which keeps the order of their first setting: the form in which every save record
/// is compared, patched and stored. Nested trees are held as plain dictionaries.
/// </summary>
public partial class QVSyncObject
{
    private SyncTree _data;

    private static readonly object trueBox = true;
    private static readonly object falseBox = false;
    private static readonly object[] smallNumbers = [.. Enumerable.Range(0, 128).Select(number => (object)number)];

    public QVSyncObject() => _data = new SyncTree();

    /// <summary>An empty tree with room for so many keys.</summary>
    internal QVSyncObject(int capacity) => _data = new SyncTree(capacity);

    public QVSyncObject(QVSyncObject other) => _data = other._data.DeepCopy();

    public QVSyncObject(SyncTree data) => _data = data.DeepCopy();

    public QVSyncObject(string json)
        : this() => ReadFromJson(json);

    public int Count => _data.Count;

    public int GetCount() => _data.Count;

    public bool IsEmpty() => _data.Count == 0;

    public void Clear() => _data = new SyncTree();

    public string[] GetKeys() => [.. _data.Keys];

    public bool ContainsKey(SyncKey key) => HasKey(key);

    public bool HasKey(SyncKey key) => !string.IsNullOrEmpty(key.Text) && _data.ContainsKey(key.Text);

    public bool HasKey<TKey>(TKey key)
        where TKey : struct, Enum => HasKey(SyncKey.Of(key));

    /// <summary>A readable name of a stored key.</summary>
    public virtual string GetKeyString(string itemKey) => itemKey;

    public object? GetValue(SyncKey key) => _data[key.Text!];

    /// <summary>The value, which must be of exactly this type; the type's default when the key is absent.</summary>
    public T? GetValue<T>(SyncKey key)
    {
        if (!_data.TryGetValue(key.Text!, out object? value))
            return default;
        return value switch
        {
            T exact => exact,
            null when default(T) is null => default,
            _ => throw new InvalidCastException(
                $"The value under {key.Text} is a {value?.GetType().Name ?? "none"}, not a {typeof(T).Name}."
            ),
        };
    }

    public string? GetString(SyncKey key) => TextOf(GetValue(key));

    public int GetInt(SyncKey key) =>
        GetValue(key) switch
        {
            int number => number,
            float number => number == MathF.Truncate(number) && MathF.Abs(number) < int.MaxValue ? (int)number : 0,
            var other => int.TryParse(TextOf(other), NumberStyles.Integer, CultureInfo.InvariantCulture, out int parsed) ? parsed : 0,
        };

    public long GetLong(SyncKey key) =>
        GetValue(key) switch
        {
            int number => number,
            long number => number,
            var other => long.TryParse(TextOf(other), NumberStyles.Integer, CultureInfo.InvariantCulture, out long parsed) ? parsed : 0,
        };

    public ulong GetULong(SyncKey key) =>
        ulong.TryParse(GetString(key), NumberStyles.Integer, CultureInfo.InvariantCulture, out ulong parsed) ? parsed : 0;

    public float GetFloat(SyncKey key) =>
        GetValue(key) switch
        {
            float number => number,
            int number => number,
            var other => float.TryParse(TextOf(other), NumberStyles.Float, CultureInfo.InvariantCulture, out float parsed) ? parsed : 0,
        };

    /// <summary>A stored bool; false when there is none. Any other value fails.</summary>
    public bool GetBool(SyncKey key) => GetValue(key) is not null && GetValue<bool>(key);

    public string? GetString<TKey>(TKey key)
        where TKey : struct, Enum => GetString(SyncKey.Of(key));

    public int GetInt<TKey>(TKey key)
        where TKey : struct, Enum => GetInt(SyncKey.Of(key));

    public long GetLong<TKey>(TKey key)
        where TKey : struct, Enum => GetLong(SyncKey.Of(key));

    public ulong GetULong<TKey>(TKey key)
        where TKey : struct, Enum => GetULong(SyncKey.Of(key));

    public float GetFloat<TKey>(TKey key)
        where TKey : struct, Enum => GetFloat(SyncKey.Of(key));

    public bool GetBool<TKey>(TKey key)
        where TKey : struct, Enum => GetBool(SyncKey.Of(key));

    /// <summary>The text forms of all values; a missing value gives the empty text.</summary>
    public List<string> GetStrings() => [.. _data.Values.Select(value => TextOf(value) ?? "")];

    public void SetValue(SyncKey key, object? value)
    {
        if (value is QVSyncObject tree)
            SetValue(key, tree);
        else
            _data[key.Text!] = value;
    }

    /// <summary>Stores the tree's entries; trees nested in it stay shared.</summary>
    public void SetValue(SyncKey key, QVSyncObject? value) => _data[key.Text!] = value is null ? new SyncTree() : value._data.Copy();

    public void SetValue<TKey>(TKey key, object? value)
        where TKey : struct, Enum => SetValue(SyncKey.Of(key), value);

    // Records have a great many of these, so the boxed values are cached.
    public void SetValue<TKey>(TKey key, int value)
        where TKey : struct, Enum => SetValue(SyncKey.Of(key), (uint)value < smallNumbers.Length ? smallNumbers[value] : value);

    public void SetValue<TKey>(TKey key, bool value)
        where TKey : struct, Enum => SetValue(SyncKey.Of(key), value ? trueBox : falseBox);

    public void SetValue<TKey>(TKey key, QVSyncObject? value)
        where TKey : struct, Enum => SetValue(SyncKey.Of(key), value);

    /// <summary>Stores the tree without copying it; the caller gives up ownership.</summary>
    public void TakeOver(SyncKey key, QVSyncObject made) => _data[key.Text!] = made._data;

    public void TakeOver<TKey>(TKey key, QVSyncObject made)
        where TKey : struct, Enum => TakeOver(SyncKey.Of(key), made);

    /// <summary>Adds the next element of a list, without looking for its key.</summary>
    internal void AddNext(object? value) => _data.Add(IntToString.Get(Count), value is QVSyncObject tree ? tree._data.Copy() : value);

    /// <summary>The same with a tree that isn't copied; the caller gives up ownership.</summary>
    internal void TakeOverNext(QVSyncObject made) => _data.Add(IntToString.Get(Count), made._data);

    /// <summary>Sets a value at a path of keys; objects missing on the way are made.</summary>
    public void InsertValue(object? value, params ReadOnlySpan<int> path)
    {
        if (path.IsEmpty)
            return;
        if (path.Length == 1)
        {
            SetValue(path[0], value);
            return;
        }
        var nested = GetSyncObjectReference(path[0]);
        nested.InsertValue(value, path[1..]);
        SetValue(path[0], nested);
    }

    /// <summary>Replaces the entries by a deep copy of the dictionary.</summary>
    public void ReplaceBy(SyncTree data) => _data = data.DeepCopy();

    public void Copy(QVSyncObject other) => _data = other._data.DeepCopy();

    public SyncTree DeepCopy() => _data.DeepCopy();

    /// <summary>
    /// Merges a patch: nested trees key by key, other values replace. An empty patch empties this tree; no patch removes
    /// a single key.
    /// </summary>
    public void ApplyPatch(QVSyncObject patch)
    {
        if (patch.IsEmpty())
        {
            Clear();
            return;
        }
        foreach (var (key, value) in patch._data)
        {
            if (value is not SyncTree nested)
            {
                _data[key] = value;
                continue;
            }
            var merged = new QVSyncObject(nested);
            if (_data.ContainsKey(key))
            {
                var patchOfNested = merged;
                merged = GetSyncObject(key);
                merged.ApplyPatch(patchOfNested);
            }
            TakeOver(key, merged);
        }
    }

    private static string? TextOf(object? value) =>
        value switch
        {
            null => null,
            string text => text,
            IFormattable number => number.ToString(null, CultureInfo.InvariantCulture),
            _ => value.ToString(),
        };
}
