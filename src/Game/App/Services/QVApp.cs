namespace Zuvivi.App;

/// <summary>The app's core: it starts the services that all others need.</summary>
public static partial class QVApp
{
    public const string ApplicationId = "tolmirasa";
    public const string InitComplete = "qvapp-init-complete";

    private const string coreContext = "ctx/coreapp";

    private static State My => Session.Of<State>();

    public static bool Initialized => My.Initialized;

    public static string? AppID => Core("qvappid", "KEY__QV_APP_ID") as string;

    public static QVPlatform Platform => Core("platform", "KEY__PLATFORM") is QVPlatform platform ? platform : QVPlatform.UNKNOWN;

    public static QVEnvironment Environment =>
        Core("environment", "KEY__ENVIRONMENT") is QVEnvironment environment ? environment : QVEnvironment.UNKNWON;

    /// <summary>What the cloud saves store as the version; it isn't a version number.</summary>
    public static string AppVersion => "abversion.json";

    /// <summary>Starts the core services, once, and raises the ready event.</summary>
    public static void Init(QVAppConfig? config)
    {
        var my = My;
        if (!my.Initialized)
        {
            QVErrorRepository.Start();
            EventDispatcher.AddEventListener("gdpr-boot-complete", (_, _) => Complete(), dispatchOnce: true);
            if (config?.Validate() != true)
                throw QVExceptionHelper.CreateException(
                    QVCoreErrors.SDK_NOT_CONFIGURED_PROPERLY_TO_RUN,
                    typeof(QVApp),
                    [typeof(QVApp).FullName!]
                );
            var context = Context.GetInstance();
            my.CoreContextExists = context.HasContext(coreContext) && context.HasContext("AnalyticsService");
            ServiceLocator.Instance.LoadServices(
                new OrderedDictionary<Type, IService>
                {
                    [typeof(IPersistencyService)] = new PersistencyService([new DevicePrefsAdapter()]),
                    [typeof(IUserService)] = new UserService(),
                    [typeof(IIDService)] = new IDService(),
                }
            );
        }
        my.CoreIsUp = true;
        Complete();
    }

    private static void Complete()
    {
        if (!My.CoreIsUp)
            return;
        My.Initialized = true;
        EventDispatcher.DispatchEvent(InitComplete);
    }

    private static object? Core(string key, string name) =>
        My.CoreContextExists
            ? Context.GetInstance().GetData(coreContext, key)
            : throw QVExceptionHelper.CreateException(
                QVCoreErrors.SERVICE_PARAMTERS_ARE_NOT_SET_IN_CONTEXT__ERROR_CODE,
                typeof(QVApp),
                ["CoreAppConsts.Context." + name]
            );

    private sealed class State
    {
        public bool Initialized;
        public bool CoreContextExists;
        public bool CoreIsUp;
    }
}
