using System.Globalization;

namespace Zuvivi.Persistence;

/// <summary>
/// Typed access to the services' key-value store on this device. A read that is asked to be compatible first moves over
/// what older games kept in the preferences.
/// </summary>
public static partial class MMUtils
{
    public static bool HasKey(string key) => NorvikSdk.MMContainsKey(key);

    public static void DeleteKey(string key) => NorvikSdk.MMRemoveKey(key);

    public static void SetInt(string key, int value) => NorvikSdk.MMSetIntValue(key, value);

    public static int GetInt(string key, int defaultvalue = 0, bool compatible = false)
    {
        Migrate(key, compatible, () => SetInt(key, Preferences.GetInt(key)));
        return NorvikSdk.MMGetIntValue(key, defaultvalue);
    }

    public static void SetLong(string key, long value) => NorvikSdk.MMSetLongValue(key, value);

    public static long GetLong(string key, long defaultvalue = 0, bool compatible = false)
    {
        Migrate(key, compatible, () => SetLong(key, ServerUtils.ToLong(Preferences.GetText(key))));
        return NorvikSdk.MMGetLongValue(key, defaultvalue);
    }

    public static void SetBool(string key, bool value) => NorvikSdk.MMSetBoolValue(key, value);

    public static bool GetBool(string key, bool defaultvalue = false, bool compatible = false)
    {
        Migrate(key, compatible, () => SetBool(key, Preferences.GetInt(key) == 1));
        return NorvikSdk.MMGetBoolValue(key, defaultvalue);
    }

    public static void SetString(string key, string value) => NorvikSdk.MMSetStringValue(key, value);

    public static string GetString(string key, string defaultvalue = "", bool compatible = false)
    {
        Migrate(key, compatible, () => SetString(key, Preferences.GetText(key)));
        return NorvikSdk.MMGetStringValue(key, defaultvalue);
    }

    public static void SetFloat(string key, float value) => SetString(key, TextOf(value));

    public static float GetFloat(string key, float defaultvalue = 0, bool compatible = false)
    {
        Migrate(key, compatible, () => SetFloat(key, Preferences.GetFloat(key)));
        return HasKey(key) ? ServerUtils.ToFloat(NorvikSdk.MMGetStringValue(key, "")) : defaultvalue;
    }

    private static void Migrate(string key, bool compatible, Action move)
    {
        if (!compatible || HasKey(key) || !Preferences.Has(key))
            return;
        move();
        Preferences.Delete(key);
    }

    private static string TextOf(float value) => value.ToString(CultureInfo.InvariantCulture);
}
