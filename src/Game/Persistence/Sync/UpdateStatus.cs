namespace Zuvivi.Persistence;

/// <summary>Whether the sync manager still works.</summary>
public enum UpdateStatus
{
    Ok,
    Error,
}
