namespace Zuvivi.Cloud;

/// <summary>The backend's app settings for all players.</summary>
public sealed class RemoteAppSettings
{
    public Dictionary<string, string>? DataMap;

    /// <summary>The newest released version.</summary>
    public string? CurrentVersion;

    public bool ForceUpdate;
}
