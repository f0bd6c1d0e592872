namespace Zuvivi.Cloud;

/// <summary>The game's own backend, whose modules can be added.</summary>
public partial interface IGameBackendService
{
    bool IsAvailable { get; }

    /// <summary>Asks what the backend has to say to all players.</summary>
    void GetApplicationSettings(string appId, Action<RemoteAppSettings> onSuccess, Action<Exception> onError);
}

/// <summary>The backend of this game: none can be reached.</summary>
[Pending]
public sealed partial class GameBackendService : AbstractService, IGameBackendService, IService
{
    /// <summary>Modules that come after the built-in ones.</summary>
    public static List<Type> EnabledModules => [];

    public bool IsAvailable => false;

    public void GetApplicationSettings(string appId, Action<RemoteAppSettings> onSuccess, Action<Exception> onError)
    {
    }
}
