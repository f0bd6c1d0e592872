namespace Zuvivi.Cloud;

/// <summary>How the common module reaches a backend.</summary>
public interface ICommonRemoteAdapter
{
    void GetCurrentServerUTC(object? callbackPayload, Action<object?, long?, long?> onSuccess, Action<GameBackendServiceException> onError);

    void GetApplicationSettings(string i_applicationID, Action<RemoteAppSettings> onSuccess, Action<GameBackendServiceException> onError);

    void GetClientIP(object? i_callbackPayload, Action<object?, string> onSuccess, Action<GameBackendServiceException> onError);
}
