namespace Zuvivi.Social;

/// <summary>The game server's storage as a service; it isn't registered.</summary>
public sealed class QVNakamaCloudService : ICloudService, IService
{
    public Task<bool>? Upload(Dictionary<string, string> data) => QVNakamaStorageApi.Upload(data);

    public Task<Dictionary<string, string>>? Download(string[] keys) => QVNakamaStorageApi.Download(keys);
}
