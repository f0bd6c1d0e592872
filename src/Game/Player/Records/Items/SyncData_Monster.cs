/*
 * Turns item keys of a creature's sync object into names, with its enum as the type argument of
 * SaveRecord.KeyName.
 */
namespace Zuvivi.Player;

/// <summary>The keys of a creature.</summary>
public sealed class SyncData_Monster : QVSyncObject
{
    public enum Keys
    {
        HomeLevelID,
        CurrentLevelID,
        CarryObject,
        WorkCapacityLeft,
        Name,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
