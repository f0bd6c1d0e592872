namespace Zuvivi.Cloud;

// The game itself doesn't call these.
public static partial class QVCloudHandler
{
    public static string? ExtractSaveDataFromRemoteData(Dictionary<string, string> remoteData) =>
        remoteData.GetValueOrDefault(SAVE_DATA_KEY);
}
