namespace Zuvivi.Player;

/// <summary>The keys of a building of the maple-leaf activity.</summary>
public sealed class SyncData_LeafConstructible : QVSyncObject
{
    public enum Keys
    {
        NeedActivate,
        StartConstructServerTime,
        WatchVideoTimes,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
