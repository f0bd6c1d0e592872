namespace Zuvivi.Player;

/// <summary>The keys of the ad shop's record.</summary>
public sealed class SyncData_ADShop : QVSyncObject
{
    public enum Keys
    {
        lastWatchDateTime,
        adShopInfoList,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
