namespace Zuvivi.Cloud;

/// <summary>Values as JSON in the device's preferences.</summary>
public static class QVPersistance
{
    public static void SetObject(string key, object? obj)
    {
        Preferences.SetText(key, QVJson.Serialize(obj) ?? "");
        Preferences.Save();
    }

    public static T? GetObject<T>(string key) => QVJson.Deserialize<T>(Preferences.GetText(key));

    public static bool Has(string key) => Preferences.Has(key);

    public static void Delete(string key) => Preferences.Delete(key);
}
