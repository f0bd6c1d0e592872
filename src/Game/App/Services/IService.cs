namespace Zuvivi.App;

/// <summary>A long-lived part of the app that is woken and started once, in a fixed order.</summary>
public interface IService
{
    void Awake()
    {
    }

    void Start()
    {
    }

    void Destroy()
    {
    }
}
