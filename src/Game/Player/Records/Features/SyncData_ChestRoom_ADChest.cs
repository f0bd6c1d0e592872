namespace Zuvivi.Player;

/// <summary>The keys of the free chest's record.</summary>
public sealed class SyncData_ChestRoom_ADChest : QVSyncObject
{
    public enum Keys
    {
        lastWatchDateTime,
        todayIsCollected,
        todayWatchTimes,
        todayTemplateName,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
