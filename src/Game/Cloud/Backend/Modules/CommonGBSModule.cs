namespace Zuvivi.Cloud;

/// <summary>Requests the backend data that is the same for all players.</summary>
public sealed class CommonGBSModule() : AbstractGameBackendServiceModule<ICommonRemoteAdapter>("Common module adapter is not set.")
{
    public void GetApplicationSettings(
        string i_applicationID,
        Action<RemoteAppSettings> i_onSuccess,
        Action<GameBackendServiceException> i_onError
    ) => Ready(i_onError)?.GetApplicationSettings(i_applicationID, i_onSuccess, i_onError);

    public void GetClientIP(
        object? i_callbackPayload,
        Action<object?, string> i_onSuccess,
        Action<GameBackendServiceException> i_onError
    ) => Ready(i_onError)?.GetClientIP(i_callbackPayload, i_onSuccess, i_onError);

    protected override ICommonRemoteAdapter MakeAdapter(string name) =>
        name == GameBackendServiceUtils.GameSparks ? new GameSparksCommonRemoteAdapter() : new MockCommonRemoteAdapter();
}
