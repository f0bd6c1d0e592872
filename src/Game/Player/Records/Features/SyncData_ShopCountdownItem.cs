namespace Zuvivi.Player;

/// <summary>The keys of a shop item that comes back after a time.</summary>
public sealed class SyncData_ShopCountdownItem : QVSyncObject
{
    public enum Keys
    {
        TemplateId,
        TimeCountdown,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
