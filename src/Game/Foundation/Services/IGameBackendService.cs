namespace Zuvivi.Foundation;

/// <summary>The game's own backend, which consists of modules.</summary>
public interface IGameBackendService
{
    bool IsAuthenticated { get; }

    bool IsAvailable { get; }

    void AddModule<T>()
        where T : IGameBackendServiceModule;

    T? GetModule<T>()
        where T : class, IGameBackendServiceModule;

    void RemoveModule<T>()
        where T : IGameBackendServiceModule;
}
