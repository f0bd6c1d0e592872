namespace Zuvivi.Player;

/// <summary>The keys of an enemy spawn point.</summary>
public sealed class SyncData_EnemyNexus : QVSyncObject
{
    public enum Keys
    {
        EnemyTemplateName,
        IsSpawned,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
