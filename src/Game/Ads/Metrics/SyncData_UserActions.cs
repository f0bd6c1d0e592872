namespace Zuvivi.Ads;

/// <summary>The keys of the table of days.</summary>
public sealed class SyncData_UserActions : QVSyncObject
{
    public enum Keys
    {
        DayActions,
        LastAppopenAdNum,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
