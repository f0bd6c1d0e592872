namespace Zuvivi.Cloud;

/// <summary>One module of the game's backend.</summary>
public interface IGameBackendServiceModule
{
    void Awake();

    void Start();

    void Destroy();
}
