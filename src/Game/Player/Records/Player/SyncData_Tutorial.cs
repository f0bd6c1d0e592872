namespace Zuvivi.Player;

/// <summary>The keys of the tips.</summary>
public sealed class SyncData_Tutorial : QVSyncObject
{
    public enum Keys
    {
        TipsShown,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
