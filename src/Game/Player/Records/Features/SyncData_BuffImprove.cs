/*
 * Names the values kept for one buff and resolves item keys to those names through
 * SaveRecord.KeyName.
 */
namespace Zuvivi.Player;

/// <summary>The keys of a buff.</summary>
public sealed class SyncData_BuffImprove : QVSyncObject
{
    public enum Keys
    {
        BuffId,
        BuffValue,
        BuffType,
        StartTime,
        EndTime,
        NumberOfTimes,
        SourceName,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
