namespace Zuvivi.Player;

/// <summary>The keys of a pack's last purchase.</summary>
public sealed class SyncData_ShopBuyInfo : QVSyncObject
{
    public enum Keys
    {
        saveID,
        lastBuyTime,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
