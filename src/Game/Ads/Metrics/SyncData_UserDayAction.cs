namespace Zuvivi.Ads;

/// <summary>The keys of one day's purchases.</summary>
public sealed class SyncData_UserDayAction : QVSyncObject
{
    public enum Keys
    {
        DayID,
        PurchaseMade,
        PurchasePrice,
        PurchaseBillingIDList,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
