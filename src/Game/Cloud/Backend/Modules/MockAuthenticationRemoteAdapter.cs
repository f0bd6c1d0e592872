namespace Zuvivi.Cloud;

/// <summary>Authenticates everybody, at once.</summary>
public sealed class MockAuthenticationRemoteAdapter : IAuthenticationRemoteAdapter
{
    public bool IsAuthenticated { get; private set; }

    public void Authenticate(Action onSuccess, Action<GameBackendServiceException> onError)
    {
        IsAuthenticated = true;
        onSuccess();
    }

    public void IsPlayerActive(Action<bool, string?> onSuccess, Action<GameBackendServiceException> onError) => onSuccess(true, null);
}
