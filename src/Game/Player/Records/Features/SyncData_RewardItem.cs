namespace Zuvivi.Player;

/// <summary>The keys of one reward that waits for home.</summary>
public sealed class SyncData_RewardItem : QVSyncObject
{
    public enum Keys
    {
        TemplateName,
        Num,
        Source,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
