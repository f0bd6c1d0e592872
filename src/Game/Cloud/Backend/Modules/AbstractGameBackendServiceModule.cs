namespace Zuvivi.Cloud;

/// <summary>A backend module, which talks through the adapter that the configuration names.</summary>
public abstract class AbstractGameBackendServiceModule<TAdapter>(string noAdapter) : IGameBackendServiceModule
    where TAdapter : class
{
    public EnumModuleStatus Status { get; private set; }

    protected TAdapter? adapter { get; private set; }

    public void Awake() => (adapter, Status) = (MakeAdapter(GameBackendServiceUtils.AdapterName), EnumModuleStatus.AWAKE);

    public void Start() => Status = EnumModuleStatus.STARTED;

    public void Destroy() => (adapter, Status) = (null, EnumModuleStatus.DESTROYED);

    protected abstract TAdapter MakeAdapter(string name);

    /// <summary>The adapter; null, after reporting the error to the caller, when it can't be used.</summary>
    protected TAdapter? Ready(Action<GameBackendServiceException> onError, bool needsAuthentication = true)
    {
        string? problem =
            adapter is null ? noAdapter
            : needsAuthentication && GameBackend.AuthenticationModule is not { IsAuthenticated: true }
                ? "You must authenticate to the backend service first"
            : null;
        if (problem is null)
            return adapter;
        onError(new GameBackendServiceException(problem));
        return null;
    }
}
