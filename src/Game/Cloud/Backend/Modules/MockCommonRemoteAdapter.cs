namespace Zuvivi.Cloud;

/// <summary>The mock backend supports no common requests.</summary>
public sealed class MockCommonRemoteAdapter : ICommonRemoteAdapter
{
    public void GetCurrentServerUTC(
        object? callbackPayload,
        Action<object?, long?, long?> onSuccess,
        Action<GameBackendServiceException> onError
    ) => throw new NotImplementedException();

    public void GetApplicationSettings(
        string i_applicationID,
        Action<RemoteAppSettings> onSuccess,
        Action<GameBackendServiceException> onError
    ) => throw new NotImplementedException();

    public void GetClientIP(object? i_callbackPayload, Action<object?, string> onSuccess, Action<GameBackendServiceException> onError) =>
        throw new NotImplementedException();
}
