namespace Zuvivi.Persistence;

/// <summary>Typed access to the services' key-value store.</summary>
[Pending]
public static partial class MMUtils
{
    public static bool HasKey(string key) => NorvikSdk.MMContainsKey(key);

    public static string GetString(string key, string defaultvalue = "", bool compatible = true) => NorvikSdk.MMGetStringValue(key, defaultvalue);

    public static void SetString(string key, string value) => NorvikSdk.MMSetStringValue(key, value);
}
