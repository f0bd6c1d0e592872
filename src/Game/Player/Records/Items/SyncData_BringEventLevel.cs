namespace Zuvivi.Player;

/// <summary>The keys of items to be brought into the event level.</summary>
public sealed class SyncData_BringEventLevel : QVSyncObject
{
    public enum Keys
    {
        DrawnObjects,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
