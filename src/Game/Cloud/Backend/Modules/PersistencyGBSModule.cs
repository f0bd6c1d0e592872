namespace Zuvivi.Cloud;

/// <summary>Keeps values in the player's backend account.</summary>
public sealed class PersistencyGBSModule()
    : AbstractGameBackendServiceModule<IPersistencyRemoteAdapter>("Persistency module adapter is not set.")
{
    public string? Namespace
    {
        get => adapter?.Namespace;
        set => adapter?.Namespace = value;
    }

    public void GetData(string key, Action<string, string?> onSuccess, Action<GameBackendServiceException> onError) =>
        Ready(onError)?.GetData(key, onSuccess, onError);

    public void GetData(
        string key,
        string? space,
        Action<string?, string, string?> onSuccess,
        Action<GameBackendServiceException> onError
    ) => GetData(KeyIn(space, key), (_, value) => onSuccess(space ?? Namespace, key, value), onError);

    public void SetData(string key, string value, Action onSuccess, Action<GameBackendServiceException> onError) =>
        Ready(onError)?.SetData(key, value, onSuccess, onError);

    public void SetData(string key, string value, string? space, Action onSuccess, Action<GameBackendServiceException> onError) =>
        SetData(KeyIn(space, key), value, onSuccess, onError);

    public void SetDataPartially(string key, string value, Action onSuccess, Action<GameBackendServiceException> onError) =>
        Ready(onError)?.SetDataPartially(key, value, onSuccess, onError);

    public void SetDataPartially(string key, string value, string? space, Action onSuccess, Action<GameBackendServiceException> onError) =>
        SetDataPartially(KeyIn(space, key), value, onSuccess, onError);

    public void ClearData(string key, Action onSuccess, Action<GameBackendServiceException> onError) =>
        Ready(onError)?.ClearData(key, onSuccess, onError);

    public void ClearData(string key, string? space, Action onSuccess, Action<GameBackendServiceException> onError) =>
        ClearData(KeyIn(space, key), onSuccess, onError);

    public void SyncDataWithFacebookAuth(
        string i_accessToken,
        Action<Dictionary<string, string>> onSuccess,
        Action<GameBackendServiceException> onError
    ) => Ready(onError)?.SyncDataWithFacebookAuth(i_accessToken, onSuccess, onError);

    protected override IPersistencyRemoteAdapter MakeAdapter(string name) =>
        name == GameBackendServiceUtils.GameSparks ? new GameSparksPersistencyRemoteAdapter() : new MockPersistencyRemoteAdapter();

    private string KeyIn(string? space, string key) => (space ?? Namespace) is { } prefix ? $"{prefix}_{key}" : key;
}
