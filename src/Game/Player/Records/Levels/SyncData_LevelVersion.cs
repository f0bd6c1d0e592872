namespace Zuvivi.Player;

/// <summary>The keys of a level's map version.</summary>
public sealed class SyncData_LevelVersion : QVSyncObject
{
    public enum Keys
    {
        Version,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
