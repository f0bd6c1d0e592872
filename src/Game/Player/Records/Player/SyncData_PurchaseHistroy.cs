namespace Zuvivi.Player;

/// <summary>The keys of the bought counts.</summary>
public sealed class SyncData_PurchaseHistroy : QVSyncObject
{
    public enum Keys
    {
        PurchasedItems,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
