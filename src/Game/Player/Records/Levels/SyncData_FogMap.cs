namespace Zuvivi.Player;

/// <summary>The keys of a level's fog.</summary>
public sealed class SyncData_FogMap : QVSyncObject
{
    public enum Keys
    {
        Map,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
