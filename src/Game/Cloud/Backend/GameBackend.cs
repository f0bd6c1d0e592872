namespace Zuvivi.Cloud;

/// <summary>Shortcuts to the backend's modules; each is null before the service has started.</summary>
public static partial class GameBackend
{
    public static AuthenticationGBSModule? AuthenticationModule => Module<AuthenticationGBSModule>();

    public static CommonGBSModule? CommonModule => Module<CommonGBSModule>();

    public static PersistencyGBSModule? PersistencyModule => Module<PersistencyGBSModule>();

    private static State My => Session.Of<State>();

    public static void Init(IGameBackendService i_service) => My.Service ??= i_service;

    private static T? Module<T>()
        where T : class, IGameBackendServiceModule =>
        My.Service is { } service ? (T?)(My.Modules[typeof(T)] = My.Modules.GetValueOrDefault(typeof(T)) ?? service.GetModule<T>()) : null;

    private sealed class State
    {
        public readonly Dictionary<Type, IGameBackendServiceModule?> Modules = [];
        public IGameBackendService? Service;
    }
}
