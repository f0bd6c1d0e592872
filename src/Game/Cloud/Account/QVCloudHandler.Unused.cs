namespace Zuvivi.Cloud;

// Members of the agreed interface that the game itself doesn't use.
public static partial class QVCloudHandler
{
    public static string? ExtractSaveDataFromRemoteData(Dictionary<string, string> remoteData) => remoteData.GetValueOrDefault(SAVE_DATA_KEY);
}
