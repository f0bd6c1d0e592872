namespace Zuvivi.Persistence;

// The game itself doesn't call these.
public static partial class MMUtils
{
    public static bool HasKey2(string collectionName, string key) => NorvikSdk.MMContainsKey2(collectionName, key);

    public static void DeleteKey2(string collectionName, string key) => NorvikSdk.MMRemoveKey2(collectionName, key);

    public static void SetInt2(string collectionName, string key, int value) => NorvikSdk.MMSetIntValue2(collectionName, key, value);

    public static int GetInt2(string collectionName, string key, int defaultvalue = 0) =>
        NorvikSdk.MMGetIntValue2(collectionName, key, defaultvalue);

    public static void SetLong2(string collectionName, string key, long value) => NorvikSdk.MMSetLongValue2(collectionName, key, value);

    public static long GetLong2(string collectionName, string key, long defaultvalue = 0) =>
        NorvikSdk.MMGetLongValue2(collectionName, key, defaultvalue);

    public static void SetBool2(string collectionName, string key, bool value) => NorvikSdk.MMSetBoolValue2(collectionName, key, value);

    public static bool GetBool2(string collectionName, string key, bool defaultvalue = false) =>
        NorvikSdk.MMGetBoolValue2(collectionName, key, defaultvalue);

    public static void SetString2(string collectionName, string key, string value) =>
        NorvikSdk.MMSetStringValue2(collectionName, key, value);

    public static string GetString2(string collectionName, string key, string defaultvalue = "") =>
        NorvikSdk.MMGetStringValue2(collectionName, key, defaultvalue);

    public static void SetFloat2(string collectionName, string key, float value) => SetString2(collectionName, key, TextOf(value));

    public static float GetFloat2(string collectionName, string key, float defaultvalue = 0) =>
        HasKey2(collectionName, key) ? ServerUtils.ToFloat(GetString2(collectionName, key)) : defaultvalue;
}
