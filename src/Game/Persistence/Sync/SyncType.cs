namespace Zuvivi.Persistence;

/// <summary>Whether an action is written to the store: never, synchronously or asynchronously.</summary>
public enum SyncType
{
    Undefined,
    Offline,
    Synchronous,
    Asynchronous,
}
