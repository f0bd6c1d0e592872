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

/// <summary>How far a service has come.</summary>
public enum EnumServiceStatus
{
    NOT_STARTED = 0,
    AWAKING = 1,
    AWAKE = 2,
    STARTING = 3,
    STARTED = 4,
    DESTROYING = 5,
    DESTROYED = 6,
}

/// <summary>Settings that a service brings and checks before it wakes.</summary>
public interface ISubContextDef
{
    void Init();

    bool Validate(out string reason);
}
