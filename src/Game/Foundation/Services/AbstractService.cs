/*
 * Tracks a service's life and prepares it before its own Awake runs. The locator's
 * ServiceDecorator calls the pre and post hooks around Awake, Start and Destroy, and each hook
 * moves Status on. If preAwake throws, the service is neither awoken nor registered.
 */
namespace Zuvivi.Foundation;

/// <summary>Base of services that have a status and get their dependencies injected.</summary>
public abstract class AbstractService(ISubContextDef? contextDef = null)
{
    public EnumServiceStatus Status { get; set; }

    /// <summary>The services that this one needs, with their setters.</summary>
    protected virtual IEnumerable<(Type Dependency, Action<IService> Take)> Dependencies => [];

    internal void preAwake()
    {
        Status = EnumServiceStatus.AWAKING;
        // Dependencies are set before the context is initialised, and both before the service's
        // own Awake, which can therefore use them.
        resolveDependencies();
        initSubContextDef();
    }

    internal void postAwake() => Status = EnumServiceStatus.AWAKE;

    internal void preStart() => Status = EnumServiceStatus.STARTING;

    internal void postStart() => Status = EnumServiceStatus.STARTED;

    internal void preDestroy() => Status = EnumServiceStatus.DESTROYING;

    internal void postDestroy() => Status = EnumServiceStatus.DESTROYED;

    private void resolveDependencies()
    {
        // The locator finds only services that have finished starting, so a dependency must be
        // booted before this service.
        foreach (var (dependency, take) in Dependencies)
            take(
                ServiceLocator.Instance.GetService(dependency)
                    ?? throw QVExceptionHelper.CreateException(
                        QVCoreErrors.SERVICE_DEPENDENCY_NOT_INITIALIZED_OR_NOT_FOUND,
                        GetType(),
                        [dependency.FullName!]
                    )
            );
    }

    private void initSubContextDef()
    {
        if (contextDef is null)
            return;
        // Init runs first, so Validate judges the initialised settings.
        contextDef.Init();
        if (!contextDef.Validate(out string reason))
            throw QVExceptionHelper.CreateException(QVCoreErrors.SDK_SUB_CONTEXT_CANNOT_BE_VALIDATED, GetType(), [reason]);
    }
}
