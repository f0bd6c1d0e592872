namespace Zuvivi.Cloud;

/// <summary>Keeps values in memory for one run, and answers at once.</summary>
public sealed class MockPersistencyRemoteAdapter : IPersistencyRemoteAdapter
{
    private readonly Dictionary<string, string> _db = [];

    public string? Namespace { get; set; }

    public void GetData(string key, Action<string, string?> onSuccess, Action<GameBackendServiceException> onError) =>
        onSuccess(key, _db.GetValueOrDefault(key));

    public void SetData(string key, string value, Action onSuccess, Action<GameBackendServiceException> onError)
    {
        _db[key] = value;
        onSuccess();
    }

    public void SetDataPartially(string key, string value, Action onSuccess, Action<GameBackendServiceException> onError) =>
        SetData(key, value, onSuccess, onError);

    public void ClearData(string key, Action onSuccess, Action<GameBackendServiceException> onError)
    {
        _db.Remove(key);
        onSuccess();
    }

    public void SyncDataWithFacebookAuth(
        string i_accessToken,
        Action<Dictionary<string, string>> onSuccess,
        Action<GameBackendServiceException> onError
    ) => onSuccess(new(_db));
}
