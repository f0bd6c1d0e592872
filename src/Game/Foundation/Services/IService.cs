namespace Zuvivi.Foundation;

/// <summary>A long-lived service that is initialised and started once, in a fixed order.</summary>
public interface IService
{
    void Awake() { }

    void Start() { }

    void Destroy() { }
}
