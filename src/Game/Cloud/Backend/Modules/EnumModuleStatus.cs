namespace Zuvivi.Cloud;

/// <summary>The initialisation status of a backend module.</summary>
public enum EnumModuleStatus
{
    NOT_STARTED,
    AWAKE,
    STARTED,
    DESTROYED,
}
