namespace Zuvivi.Cloud;

/// <summary>Hooks for repairs of backend accounts. No repair is needed, so they do nothing.</summary>
public static partial class QVCloudSaveFix
{
    private const string CanApplyKey = "lintrova_id_was_already_mapped_on_launch";
    private const string DidApplyKey = "cloud_save_fix_applied";

    public static void OnLaunch(IPersistencyService db) { }

    private static void Store(string key, bool value)
    {
        Preferences.SetInt(key, value ? 1 : 0);
        Preferences.Save();
    }
}
