namespace Zuvivi.Player;

/// <summary>The keys of one of the goods of the day.</summary>
public sealed class SyncData_TimedShopEntry : QVSyncObject
{
    public enum Keys
    {
        TimedShopId,
        TemplateId,
        SaleLimit,
        TimesPurchased,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
