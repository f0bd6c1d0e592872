/*
 * Names the single key that holds the buff list and resolves it through SaveRecord.KeyName.
 */
namespace Zuvivi.Player;

/// <summary>The keys of all buffs.</summary>
public sealed class SyncData_BuffImproveManager : QVSyncObject
{
    public enum Keys
    {
        BuffList,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
