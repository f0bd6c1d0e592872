namespace Zuvivi.Cloud;

/// <summary>Holds the backend's modules by type. With the shipped adapters no backend can be reached.</summary>
public sealed class GameBackendService : AbstractService, IGameBackendService, IService
{
    private readonly Dictionary<Type, IGameBackendServiceModule> gbsModuleMap = [];

    /// <summary>Modules that come after the built-in ones.</summary>
    public static List<Type> EnabledModules => [typeof(PersistencyGBSModule)];

    public bool IsAuthenticated => GameBackend.AuthenticationModule is { IsAuthenticated: true };

    public bool IsAvailable => GameBackendServiceUtils.IsAvailable();

    public void Awake() => GameBackend.Init(this);

    public void Start()
    {
        AddModule<AuthenticationGBSModule>();
        AddModule<CommonGBSModule>();
        foreach (var type in Context.GetInstance().GetData(GameBackendServiceUtils.ContextName, "enabledModules") as List<Type> ?? [])
            AddModule(type);
        GameBackend.AuthenticationModule?.Authenticate(static () => { }, static _ => { });
    }

    public void Destroy()
    {
        foreach (var module in gbsModuleMap.Values)
            module.Destroy();
        gbsModuleMap.Clear();
    }

    public void AddModule(Type? moduleType)
    {
        if (
            moduleType is null
            || gbsModuleMap.ContainsKey(moduleType)
            || Activator.CreateInstance(moduleType) is not IGameBackendServiceModule module
        )
            return;
        module.Awake();
        module.Start();
        gbsModuleMap[moduleType] = module;
    }

    public void AddModule<T>()
        where T : IGameBackendServiceModule => AddModule(typeof(T));

    public T? GetModule<T>()
        where T : class, IGameBackendServiceModule => gbsModuleMap.GetValueOrDefault(typeof(T)) as T;

    public void RemoveModule<T>()
        where T : IGameBackendServiceModule => gbsModuleMap.Remove(typeof(T));
}
