namespace Zuvivi.App;

/// <summary>Keeps the settings in memory.</summary>
[Pending]
public sealed partial class PersistencyService : IPersistencyService
{
    private readonly Dictionary<string, object> values = [];

    public void SetFloat(string key, float value, bool flush = false) => values[key] = value;

    public void SetLong(string key, long value, bool flush = false) => values[key] = value;

    public void SetInt(string key, int value, bool flush = false) => values[key] = value;

    public void SetString(string key, string value, bool flush = false) => values[key] = value;

    public void SetBool(string key, bool value, bool flush = false) => values[key] = value;

    public void Remove(string key) => values.Remove(key);

    public void DeleteAll() => values.Clear();

    public string[] GetKeys() => [.. values.Keys];

    public void PersistData()
    {
    }

    public bool HasKey(string key) => values.ContainsKey(key);

    public float GetFloat(string key, float defaultValue = 0) => Get(key, defaultValue);

    public long GetLong(string key, long defaultValue = 0) => Get(key, defaultValue);

    public int GetInt(string key, int defaultValue = 0) => Get(key, defaultValue);

    public string GetString(string key, string defaultValue = "") => Get(key, defaultValue);

    public bool GetBool(string key, bool defaultValue = false) => Get(key, defaultValue);

    private T Get<T>(string key, T defaultValue) => values.GetValueOrDefault(key) is T value ? value : defaultValue;
}
