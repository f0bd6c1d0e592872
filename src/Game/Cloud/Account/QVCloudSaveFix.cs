namespace Zuvivi.Cloud;

/// <summary>Hooks for repairs of backend accounts. No repair is needed, so they do nothing.</summary>
public static class QVCloudSaveFix
{
    private const string CanApplyKey = "lintrova_id_was_already_mapped_on_launch";
    private const string DidApplyKey = "cloud_save_fix_applied";

    public static bool canApplyFix => Preferences.GetInt(CanApplyKey) == 1;

    public static bool didApplyFix => Preferences.GetInt(DidApplyKey) == 1;

    public static void SetCanApplyFix(bool val) => Store(CanApplyKey, val);

    public static void SetDidApplyFix(bool val) => Store(DidApplyKey, val);

    public static bool IsUserDataNotFoundException(GameBackendServiceException ex) => QVCloudHandler.ErrorType(ex) == "ERROR_USER_DATA_NOT_FOUND";

    public static bool ShouldApplyFix(GameBackendServiceException ex) => false;

    public static void OnLaunch(IPersistencyService db)
    {
    }

    public static void OnSuccessfullRequest()
    {
    }

    public static void ApplyFix(Action<bool> callback)
    {
    }

    private static void Store(string key, bool value)
    {
        Preferences.SetInt(key, value ? 1 : 0);
        Preferences.Save();
    }
}
