/*
 * Turns item keys of a dead-land sync object into names, with its enum as the type argument of
 * SaveRecord.KeyName.
 */
namespace Zuvivi.Player;

/// <summary>The keys of dead land.</summary>
public sealed class SyncData_DeathComponent : QVSyncObject
{
    public enum Keys
    {
        DeadLevel,
        HpTarget,
        HpMax,
        RevivalPoints,
        RevivalMultiplier,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
