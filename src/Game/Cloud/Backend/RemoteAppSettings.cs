namespace Zuvivi.Cloud;

/// <summary>What the game's backend has to say to all players.</summary>
public sealed class RemoteAppSettings
{
    public Dictionary<string, string>? DataMap;

    /// <summary>The newest version that is out.</summary>
    public string? CurrentVersion;

    public bool ForceUpdate;
}
