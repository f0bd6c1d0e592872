namespace Zuvivi.Social;

/// <summary>Texts stored on a game server by key. Without a server there is nothing to await.</summary>
public interface ICloudService
{
    Task<bool>? Upload(Dictionary<string, string> data);
    Task<Dictionary<string, string>>? Download(string[] keys);
}
