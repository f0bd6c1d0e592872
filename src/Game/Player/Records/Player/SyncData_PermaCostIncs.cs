namespace Zuvivi.Player;

/// <summary>The keys of permanent price increments.</summary>
public sealed class SyncData_PermaCostIncs : QVSyncObject
{
    public enum Keys
    {
        PermaIncrements,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
