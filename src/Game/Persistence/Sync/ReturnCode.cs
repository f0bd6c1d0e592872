namespace Zuvivi.Persistence;

/// <summary>A store's answer to a command.</summary>
public enum ReturnCode
{
    WaitingForResponse,
    Success,
    ERROR = 1000,
    TIMEOUT,
}
