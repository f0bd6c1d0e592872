/*
 * Names the range's keys for SaveData_RangeF; GetKeyString turns "1" into "Max".
 */
namespace Zuvivi.Foundation;

/// <summary>The keys of a range.</summary>
public sealed class SyncData_RangeF : QVSyncObject
{
    public enum Keys
    {
        Min,
        Max,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
