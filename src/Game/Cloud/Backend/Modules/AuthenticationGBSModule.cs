namespace Zuvivi.Cloud;

/// <summary>Authenticates the player with the backend. Its adapter is always the mock: never put a real service behind it.</summary>
public sealed class AuthenticationGBSModule()
    : AbstractGameBackendServiceModule<IAuthenticationRemoteAdapter>("Authentication adapter is not set. Try again later.")
{
    public bool IsAuthenticated => adapter is { IsAuthenticated: true };

    public void Authenticate(Action i_onSuccess, Action<GameBackendServiceException> i_onError) =>
        Ready(i_onError, false)
            ?.Authenticate(
                () =>
                {
                    i_onSuccess();
                    EventDispatcher.DispatchEvent("qvevent-gbs-auth-success");
                },
                error =>
                {
                    i_onError(error);
                    EventDispatcher.DispatchEvent("qvevent-gbs-auth-error");
                }
            );

    public void IsPlayerActive(Action<bool, string?> i_onSuccess, Action<GameBackendServiceException> i_onError) =>
        Ready(i_onError, false)?.IsPlayerActive(i_onSuccess, i_onError);

    protected override IAuthenticationRemoteAdapter MakeAdapter(string name) => new MockAuthenticationRemoteAdapter();
}
