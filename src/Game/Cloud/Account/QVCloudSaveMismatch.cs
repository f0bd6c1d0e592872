namespace Zuvivi.Cloud;

/// <summary>The local game, and the different one that a backend account holds.</summary>
public sealed record QVCloudSaveMismatch(QVSaveMetaData localMetadata, QVSaveMetaData remoteMetadata, Dictionary<string, string> remoteData)
{
    public enum Action
    {
        LoadFromRemote,
        OverrideRemoteWithLocal,
        KeepLocalAndDisconnect,
    }
}
