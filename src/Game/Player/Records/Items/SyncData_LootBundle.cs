namespace Zuvivi.Player;

/// <summary>The keys of a bag of loot.</summary>
public sealed class SyncData_LootBundle : QVSyncObject
{
    public enum Keys
    {
        LootTemplateNames,
        LootInstances,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
