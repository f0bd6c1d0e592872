namespace Zuvivi.Foundation;

// The services' own key-value store: the plain forms use its default collection, those ending in 2 a named one.
public static partial class NorvikSdk
{
    public static void MMKVWithId(string collectionName) => Do("mmkvWithId", collectionName);

    /// <summary>The default collection.</summary>
    public static Dictionary<string, object> MMGetAll() => Ask(new Dictionary<string, object>(), "mmGetAll");

    public static void MMRemoveKey(string key) => Do("mmRemoveKey", key);

    public static void MMRemoveKey2(string collectionName, string key) => Do("mmRemoveKey2", collectionName, key);

    public static bool MMContainsKey(string key) => Ask(false, "mmContainsKey", key);

    public static bool MMContainsKey2(string collectionName, string key) => Ask(false, "mmContainsKey2", collectionName, key);

    public static void MMSetStringValue(string key, string value) => Do("mmSetStringValue", key, value);

    public static void MMSetStringValue2(string collectionName, string key, string value) => Do("mmSetStringValue2", collectionName, key, value);

    public static string MMGetStringValue(string key, string defaultValue) => Ask(defaultValue, "mmGetStringValue", key, defaultValue);

    public static string MMGetStringValue2(string collectionName, string key, string defaultValue) =>
        Ask(defaultValue, "mmGetStringValue2", collectionName, key, defaultValue);

    public static void MMSetIntValue(string key, int value) => Do("mmSetIntValue", key, value);

    public static void MMSetIntValue2(string collectionName, string key, int value) => Do("mmSetIntValue2", collectionName, key, value);

    public static int MMGetIntValue(string key, int defaultValue) => Ask(defaultValue, "mmGetIntValue", key, defaultValue);

    public static int MMGetIntValue2(string collectionName, string key, int defaultValue) =>
        Ask(defaultValue, "mmGetIntValue2", collectionName, key, defaultValue);

    public static void MMSetLongValue(string key, long value) => Do("mmSetLongValue", key, value);

    public static void MMSetLongValue2(string collectionName, string key, long value) => Do("mmSetLongValue2", collectionName, key, value);

    public static long MMGetLongValue(string key, long defaultValue) => Ask(defaultValue, "mmGetLongValue", key, defaultValue);

    public static long MMGetLongValue2(string collectionName, string key, long defaultValue) =>
        Ask(defaultValue, "mmGetLongValue2", collectionName, key, defaultValue);

    public static void MMSetBoolValue(string key, bool value) => Do("mmSetBoolValue", key, value);

    public static void MMSetBoolValue2(string collectionName, string key, bool value) => Do("mmSetBoolValue2", collectionName, key, value);

    public static bool MMGetBoolValue(string key, bool defaultValue) => Ask(defaultValue, "mmGetBoolValue", key, defaultValue);

    public static bool MMGetBoolValue2(string collectionName, string key, bool defaultValue) =>
        Ask(defaultValue, "mmGetBoolValue2", collectionName, key, defaultValue);
}
