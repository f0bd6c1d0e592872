/*
 * Keeps settings in memory, in one table for each of five kinds, in front of a list of stores.
 * Every typed setter ends in Set, which updates the table, then each store, then the listeners;
 * the getters look only at the tables. SyncDatabases joins the two sides and runs on Awake and
 * Destroy, so what the stores hold can be read only after Awake.
 */
using System.Globalization;

namespace Zuvivi.Foundation;

/// <summary>
/// Settings by name, each kind of value in a table of its own. Reads come from memory, writes go on to the stores behind.
/// </summary>
public sealed partial class PersistencyService : AbstractService, IPersistencyService, IService, IListenable<string>
{
    private readonly List<IDataStoreAdapter> adapters;
    private readonly List<(Type Kind, Dictionary<string, object> Table)> localCache = [];

    public PersistencyService(IEnumerable<IDataStoreAdapter> adapters)
    {
        this.adapters = [.. adapters];
        // The tables must exist before the first value is set or read, as TableOf throws for a
        // kind without one.
        ClearCache();
    }

    /// <summary>
    /// Boots a service on the device's preferences if none is registered yet; since the first of a
    /// type wins, a later one is then refused.
    /// </summary>
    public static IPersistencyService Instance =>
        ServiceLocator.Find<IPersistencyService>(static () => new PersistencyService([new DevicePrefsAdapter()]));

    public EventBroadcaster<string> Broadcaster { get; } = new();

    public void Awake() => SyncDatabases();

    public void Destroy() => SyncDatabases();

    public void SetFloat(string key, float value, bool flush = false) => Set(key, value, flush);

    public void SetLong(string key, long value, bool flush = false) => Set(key, value, flush);

    public void SetInt(string key, int value, bool flush = false) => Set(key, value, flush);

    public void SetString(string key, string value, bool flush = false) => Set(key, value, flush);

    public void SetBool(string key, bool value, bool flush = false) => Set(key, value, flush);

    /// <summary>The value of whatever kind, or the default.</summary>
    public object? Get(string key, object? defaultValue = null) => TableWith(key)?[key] ?? defaultValue;

    public float GetFloat(string key, float defaultValue = 0) => GetAs(key, defaultValue);

    /// <summary>
    /// Kinds aren't converted: after SetInt("n", 3), GetLong("n") gives 0.
    /// </summary>
    public long GetLong(string key, long defaultValue = 0) => GetAs(key, defaultValue);

    public int GetInt(string key, int defaultValue = 0) => GetAs(key, defaultValue);

    public string GetString(string key, string defaultValue = "") => GetAs(key, defaultValue);

    public bool GetBool(string key, bool defaultValue = false) => GetAs(key, defaultValue);

    /// <summary>
    /// True for a value of any kind, so a typed getter can still give its default for a key that
    /// exists.
    /// </summary>
    public bool HasKey(string key) => TableWith(key) is not null;

    /// <summary>
    /// Goes to every store even when memory lacks the key. Listeners aren't told, nor are they by
    /// DeleteAll.
    /// </summary>
    public void Remove(string key)
    {
        TableWith(key)?.Remove(key);
        foreach (var adapter in adapters)
            adapter.Remove(key);
    }

    public void DeleteAll()
    {
        // Leaves five empty tables, not none, so that values can be set again at once.
        ClearCache();
        foreach (var adapter in adapters)
            adapter.DeleteAll();
    }

    public string[] GetKeys() => [.. localCache.SelectMany(entry => entry.Table.Keys)];

    public void PersistData()
    {
        foreach (var adapter in adapters)
            adapter.PersistData();
    }

    /// <summary>Writes everything to the stores, then takes in what they hold.</summary>
    public void SyncDatabases()
    {
        // Writing comes first so that values in memory replace older ones in the stores; read
        // first, the older ones would overwrite memory. On a first sync with empty tables nothing
        // is written.
        foreach (var adapter in adapters)
        {
            foreach (var (_, table) in localCache)
            foreach (var (key, value) in table)
                adapter.Write(key, value);
            adapter.PersistData();
        }
        // Brings in keys that memory lacked. If several stores hold different values of one kind
        // for a key, the last store's stays. This service's own listeners aren't called.
        foreach (var adapter in adapters)
        foreach (string key in adapter.GetKeys())
            if (adapter.Read(key) is { } value)
                TableOf(value.GetType())[key] = value;
    }

    private void Set(string key, object value, bool flush)
    {
        // An unsupported kind throws here, before any store is touched. Memory is updated ahead of
        // the listeners, so one that reads the key back gets the new value.
        TableOf(value.GetType())[key] = value;
        foreach (var adapter in adapters)
            adapter.Write(key, value, flush);
        Broadcaster.FireListeners(key, value);
    }

    // A value set as another kind reads as the default.
    private T GetAs<T>(string key, T defaultValue)
        where T : notnull => TableOf(typeof(T)).TryGetValue(key, out var value) ? (T)value : defaultValue;

    /// <summary>
    /// The value's exact runtime type chooses the table, which is why GetAs can cast what it finds
    /// without a check.
    /// </summary>
    private Dictionary<string, object> TableOf(Type kind)
    {
        foreach (var (known, table) in localCache)
            if (known == kind)
                return table;
        throw new InvalidOperationException(string.Create(CultureInfo.InvariantCulture, $"Values of type '{kind}' can't be kept."));
    }

    private Dictionary<string, object>? TableWith(string key)
    {
        foreach (var (_, table) in localCache)
            if (table.ContainsKey(key))
                return table;
        return null;
    }

    private void ClearCache()
    {
        localCache.Clear();
        foreach (var kind in (Type[])[typeof(int), typeof(long), typeof(float), typeof(string), typeof(bool)])
            localCache.Add((kind, []));
    }
}
