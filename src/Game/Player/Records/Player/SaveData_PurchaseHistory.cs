namespace Zuvivi.Player;

/// <summary>The save record of how often each item was bought. It reads and writes the live counts.</summary>
public sealed class SaveData_PurchaseHistory : ISyncObject, IBinarySerialization
{
    public static SaveData_PurchaseHistory GetSaveDataObject() => new();

    public QVSyncObject Export()
    {
        var sync = new SyncData_PurchaseHistroy();
        if (PurchaseHistoryManager.Count == 0)
            return sync;
        var items = new QVSyncObject();
        foreach (string name in PurchaseHistoryManager.GetPurchasedItemsNames())
            items.SetValue(name, PurchaseHistoryManager.GetPurchaseCount(name));
        sync.TakeOver(SyncData_PurchaseHistroy.Keys.PurchasedItems, items);
        return sync;
    }

    public void Import(QVSyncObject sync)
    {
        var items = sync.GetSyncObjectReference(SyncData_PurchaseHistroy.Keys.PurchasedItems);
        foreach (string name in items.GetKeys())
            PurchaseHistoryManager.SetPurchaseCount(name, items.GetInt(name));
    }

    public void Write(QVBinaryWriter writer)
    {
        writer.Write(PurchaseHistoryManager.Count);
        foreach (string name in PurchaseHistoryManager.GetPurchasedItemsNames())
        {
            writer.Write(name);
            writer.Write(PurchaseHistoryManager.GetPurchaseCount(name));
        }
    }

    public void Read(QVBinaryReader reader)
    {
        for (int count = reader.ReadCount(); count > 0; count--)
            PurchaseHistoryManager.SetPurchaseCount(reader.Read<string>(), reader.Read<int>());
    }
}
