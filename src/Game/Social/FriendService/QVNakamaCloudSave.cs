namespace Zuvivi.Social;

/// <summary>The flag that the camp has changed since its last upload to the game server.</summary>
public static class QVNakamaCloudSave
{
    private const string Key = "nakama_cloud_dirty";

    public static bool IsDirty() => TolmiraAppConfig.UPLOAD_CAMP_TO_NAKAMA_ENABLED && Preferences.GetInt(Key) == 1;

    public static void SetDirty(bool value) => Preferences.SetInt(Key, value ? 1 : 0);

    public static void UploadCampAndZuvivis() { }
}
