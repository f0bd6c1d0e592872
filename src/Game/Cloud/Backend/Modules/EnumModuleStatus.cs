namespace Zuvivi.Cloud;

/// <summary>How far a backend module has come.</summary>
public enum EnumModuleStatus
{
    NOT_STARTED,
    AWAKE,
    STARTED,
    DESTROYED,
}
