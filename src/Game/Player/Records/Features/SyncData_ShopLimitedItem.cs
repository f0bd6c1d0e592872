namespace Zuvivi.Player;

/// <summary>The keys of a shop item that can be bought so many times.</summary>
public sealed class SyncData_ShopLimitedItem : QVSyncObject
{
    public enum Keys
    {
        TemplateId,
        TotalPurchased,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
