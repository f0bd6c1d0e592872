/*
 * Names the key SaveData_TimeStamp uses; GetKeyString turns "0" into "Timestamp".
 */
namespace Zuvivi.Foundation;

/// <summary>The keys of a moment.</summary>
public sealed class SyncData_TimeStamp : QVSyncObject
{
    public enum Keys
    {
        Timestamp,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
