namespace Zuvivi.Player;

/// <summary>The keys of items to be brought home.</summary>
public sealed class SyncData_BringHome : QVSyncObject
{
    public enum Keys
    {
        DrawnObjects,
    }

    /// <summary>A key that the key enum doesn't name.</summary>
    public const int BringLevelID = 1;

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
