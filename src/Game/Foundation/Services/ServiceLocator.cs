namespace Zuvivi.Foundation;

/// <summary>Starts the app's services one after the other and finds them by their type.</summary>
public sealed partial class ServiceLocator
{
    // A service can be found only after its own start.
    private readonly OrderedDictionary<Type, ServiceDecorator> serviceDict = [];
    private bool firstRun = true;

    public static ServiceLocator Instance => Session.Of<ServiceLocator>();

    public bool isBooted { get; private set; }

    /// <summary>The running service of that type. A caller before the start, such as a tool, gets a stand-alone one.</summary>
    public static T Find<T>(Func<IService> make)
        where T : class
    {
        var locator = Instance;
        if (!locator.HasService<T>())
            locator.BootService(typeof(T), make());
        return locator.GetService<T>()!;
    }

    /// <summary>Starts a batch in its order. An error ends it: what was started before stays.</summary>
    public bool LoadServices(OrderedDictionary<Type, IService> services, Func<bool>? callback = null)
    {
        foreach (var (type, service) in services.ToArray())
            BootService(type, service);
        if (firstRun)
        {
            firstRun = false;
            isBooted = true;
        }
        return callback?.Invoke() ?? true;
    }

    /// <summary>Initialises, starts and registers a service. The first one of a type wins.</summary>
    public bool BootService(Type? type, IService? service)
    {
        if (service is null || type is null || serviceDict.ContainsKey(type))
            return false;
        var decorator = new ServiceDecorator(service);
        decorator.Awake();
        decorator.Start();
        serviceDict.Add(type, decorator);
        return true;
    }

    public IService? GetService(Type? type)
    {
        if (HasService(type))
            return serviceDict[type!].getOriginalService();
        Session.Log.Error("ServiceType not eixst." + type?.FullName);
        return null;
    }

    public T? GetService<T>()
        where T : class => (T?)GetService(typeof(T));

    public bool HasService(Type? type) => type is not null && serviceDict.ContainsKey(type);

    public bool HasService<T>() => HasService(typeof(T));

    public bool IsServiceStarted(Type? type) =>
        HasService(type) && serviceDict[type!].getOriginalService() is not AbstractService { Status: not EnumServiceStatus.STARTED };

    /// <summary>Ends all services in the order of their start. They can still be found.</summary>
    public void Destroy()
    {
        foreach (var decorator in serviceDict.Values)
            decorator.Destroy();
        isBooted = false;
    }

    /// <summary>Puts the hooks of <see cref="AbstractService"/> around each step of a service.</summary>
    private sealed class ServiceDecorator(IService serviceToDecorate)
    {
        private readonly AbstractService? serviceAsAbstractService = serviceToDecorate as AbstractService;

        public IService getOriginalService() => serviceToDecorate;

        public void Awake()
        {
            serviceAsAbstractService?.preAwake();
            serviceToDecorate.Awake();
            serviceAsAbstractService?.postAwake();
        }

        public void Start()
        {
            serviceAsAbstractService?.preStart();
            serviceToDecorate.Start();
            serviceAsAbstractService?.postStart();
        }

        public void Destroy()
        {
            serviceAsAbstractService?.preDestroy();
            serviceToDecorate.Destroy();
            serviceAsAbstractService?.postDestroy();
        }
    }
}
