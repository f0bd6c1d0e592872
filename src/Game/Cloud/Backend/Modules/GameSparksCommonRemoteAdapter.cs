namespace Zuvivi.Cloud;

/// <summary>The shipped adapter of the common module: it never answers.</summary>
public sealed class GameSparksCommonRemoteAdapter : ICommonRemoteAdapter
{
    public void GetCurrentServerUTC(
        object? callbackPayload,
        Action<object?, long?, long?> onSuccess,
        Action<GameBackendServiceException> onError
    ) { }

    public void GetApplicationSettings(
        string i_applicationID,
        Action<RemoteAppSettings> onSuccess,
        Action<GameBackendServiceException> onError
    ) { }

    public void GetClientIP(object? i_callbackPayload, Action<object?, string> onSuccess, Action<GameBackendServiceException> onError) { }
}
