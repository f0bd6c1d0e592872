namespace Zuvivi.Cloud;

/// <summary>The shipped adapter of the persistency module: it never answers.</summary>
public sealed class GameSparksPersistencyRemoteAdapter : IPersistencyRemoteAdapter
{
    public string? Namespace { get; set; }

    public void GetData(string key, Action<string, string?> onSuccess, Action<GameBackendServiceException> onError) { }

    public void SetData(string key, string value, Action onSuccess, Action<GameBackendServiceException> onError) { }

    public void SetDataPartially(string key, string value, Action onSuccess, Action<GameBackendServiceException> onError) { }

    public void ClearData(string key, Action onSuccess, Action<GameBackendServiceException> onError) { }

    public void SyncDataWithFacebookAuth(
        string i_accessToken,
        Action<Dictionary<string, string>> onSuccess,
        Action<GameBackendServiceException> onError
    ) { }
}
