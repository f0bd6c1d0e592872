/*
 * Names the countdown's keys for SaveData_Timer; GetKeyString turns "2" into "TimeRange".
 */
namespace Zuvivi.Foundation;

/// <summary>The keys of a countdown.</summary>
public sealed class SyncData_Timer : QVSyncObject
{
    public enum Keys
    {
        TimeLeft,
        OriginalTime,
        TimeRange,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
