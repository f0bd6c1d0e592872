namespace Zuvivi.Cloud;

/// <summary>How the authentication module reaches a backend.</summary>
public interface IAuthenticationRemoteAdapter
{
    bool IsAuthenticated { get; }

    void Authenticate(Action onSuccess, Action<GameBackendServiceException> onError);

    void IsPlayerActive(Action<bool, string?> onSuccess, Action<GameBackendServiceException> onError);
}
