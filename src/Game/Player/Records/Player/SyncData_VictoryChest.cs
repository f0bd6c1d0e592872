/*
 * Numbers the three fields that SaveData_VictoryChest exports and imports, from 0 to 2.
 */
namespace Zuvivi.Player;

/// <summary>The keys of a victory chest.</summary>
public sealed class SyncData_VictoryChest : QVSyncObject
{
    public enum Keys
    {
        ChestTemplateName,
        TimeUnlockStarted,
        HasStartedUnlocking,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
