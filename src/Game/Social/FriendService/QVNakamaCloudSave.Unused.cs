namespace Zuvivi.Social;

// The game itself doesn't call these.
public static partial class QVNakamaCloudSave
{
    public static bool IsDirty() => TolmiraAppConfig.UPLOAD_CAMP_TO_NAKAMA_ENABLED && Preferences.GetInt(Key) == 1;

    public static void SetDirty(bool value) => Preferences.SetInt(Key, value ? 1 : 0);
}
