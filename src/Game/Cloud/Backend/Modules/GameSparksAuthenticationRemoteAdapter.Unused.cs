namespace Zuvivi.Cloud;

/// <summary>The backend's adapter for the authentication module, which doesn't use it: it never answers.</summary>
public sealed class GameSparksAuthenticationRemoteAdapter : IAuthenticationRemoteAdapter
{
    public bool IsAuthenticated => false;

    public void Authenticate(Action onSuccess, Action<GameBackendServiceException> onError) { }

    public void IsPlayerActive(Action<bool, string?> onSuccess, Action<GameBackendServiceException> onError) { }
}
