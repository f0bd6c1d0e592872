namespace Zuvivi.Social;

/// <summary>The flag that the camp has changed since its last upload to the game server.</summary>
public static partial class QVNakamaCloudSave
{
    private const string Key = "nakama_cloud_dirty";

    public static void UploadCampAndZuvivis() { }
}
