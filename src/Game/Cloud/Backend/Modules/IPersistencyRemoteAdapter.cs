namespace Zuvivi.Cloud;

/// <summary>How the persistency module reaches a backend. Keys come with their namespace.</summary>
public interface IPersistencyRemoteAdapter
{
    string? Namespace { get; set; }

    void GetData(string key, Action<string, string?> onSuccess, Action<GameBackendServiceException> onError);

    void SetData(string key, string value, Action onSuccess, Action<GameBackendServiceException> onError);

    void SetDataPartially(string key, string value, Action onSuccess, Action<GameBackendServiceException> onError);

    void ClearData(string key, Action onSuccess, Action<GameBackendServiceException> onError);

    void SyncDataWithFacebookAuth(
        string i_accessToken,
        Action<Dictionary<string, string>> onSuccess,
        Action<GameBackendServiceException> onError
    );
}
