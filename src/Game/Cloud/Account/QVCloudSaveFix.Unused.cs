namespace Zuvivi.Cloud;

// The game itself doesn't call these.
public static partial class QVCloudSaveFix
{
    public static bool canApplyFix => Preferences.GetInt(CanApplyKey) == 1;

    public static bool didApplyFix => Preferences.GetInt(DidApplyKey) == 1;

    public static void SetCanApplyFix(bool val) => Store(CanApplyKey, val);

    public static void SetDidApplyFix(bool val) => Store(DidApplyKey, val);

    public static bool IsUserDataNotFoundException(GameBackendServiceException ex) =>
        QVCloudHandler.ErrorType(ex) == "ERROR_USER_DATA_NOT_FOUND";

    public static bool ShouldApplyFix(GameBackendServiceException ex) => false;

    public static void OnSuccessfullRequest() { }

    public static void ApplyFix(Action<bool> callback) { }
}
