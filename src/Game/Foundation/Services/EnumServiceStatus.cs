namespace Zuvivi.Foundation;

/// <summary>The start-up status of a service.</summary>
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
