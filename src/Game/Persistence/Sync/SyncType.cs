namespace Zuvivi.Persistence;

/// <summary>How far an action goes beyond the state in memory: not at all, into the store at once, or into the store soon.</summary>
public enum SyncType
{
    Undefined,
    Offline,
    Synchronous,
    Asynchronous,
}
