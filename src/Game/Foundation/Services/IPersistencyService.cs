namespace Zuvivi.Foundation;

/// <summary>A typed key-value store for what must outlive a restart: settings, flags, counters, ids.</summary>
public interface IPersistencyService
{
    void SetFloat(string key, float value, bool flush = false);

    void SetLong(string key, long value, bool flush = false);

    void SetInt(string key, int value, bool flush = false);

    void SetString(string key, string value, bool flush = false);

    void SetBool(string key, bool value, bool flush = false);

    void Remove(string key);

    void DeleteAll();

    string[] GetKeys();

    /// <summary>The value of whatever kind, or the default.</summary>
    object? Get(string key, object? defaultValue = null);

    /// <summary>Writes to the disk what isn't there yet.</summary>
    void PersistData();

    bool HasKey(string key);

    float GetFloat(string key, float defaultValue = 0);

    long GetLong(string key, long defaultValue = 0);

    int GetInt(string key, int defaultValue = 0);

    string GetString(string key, string defaultValue = "");

    bool GetBool(string key, bool defaultValue = false);
}
