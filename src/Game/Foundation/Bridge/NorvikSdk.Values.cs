namespace Zuvivi.Foundation;

// The services' own key-value store: the plain forms use its default collection, those ending in 2 a named one.
public static partial class NorvikSdk
{
    public static void MMKVWithId(string collectionName) => Do("mmkvWithId", collectionName);

    /// <summary>The default collection.</summary>
    public static Dictionary<string, object> MMGetAll() => Ask(new Dictionary<string, object>(), "mmGetAll");

    public static void MMRemoveKey(string key) => Do("mmRemoveKey", key);

    public static bool MMContainsKey(string key) => Ask(false, "mmContainsKey", key);

    public static void MMSetStringValue(string key, string value) => Do("mmSetStringValue", key, value);

    public static string MMGetStringValue(string key, string defaultValue) => Ask(defaultValue, "mmGetStringValue", key, defaultValue);

    public static void MMSetIntValue(string key, int value) => Do("mmSetIntValue", key, value);

    public static int MMGetIntValue(string key, int defaultValue) => Ask(defaultValue, "mmGetIntValue", key, defaultValue);

    public static void MMSetLongValue(string key, long value) => Do("mmSetLongValue", key, value);

    public static long MMGetLongValue(string key, long defaultValue) => Ask(defaultValue, "mmGetLongValue", key, defaultValue);

    public static void MMSetBoolValue(string key, bool value) => Do("mmSetBoolValue", key, value);

    public static bool MMGetBoolValue(string key, bool defaultValue) => Ask(defaultValue, "mmGetBoolValue", key, defaultValue);
}
