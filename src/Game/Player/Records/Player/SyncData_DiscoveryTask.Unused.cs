namespace Zuvivi.Player;

/// <summary>The keys of a task of the collection book. No record uses them.</summary>
public sealed class SyncData_DiscoveryTask : QVSyncObject
{
    public enum Keys
    {
        mainID,
        IsCompleted,
        TimesDoneSoFar,
        isGet,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
