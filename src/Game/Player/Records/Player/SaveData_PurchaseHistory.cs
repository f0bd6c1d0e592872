/*
 * Keeps a count of purchases for each item name and moves it between the purchase manager, a sync
 * tree and bytes. GetSaveDataObject takes a snapshot of the manager, while Import and Read fill
 * the dictionary and leave the manager untouched.
 */
namespace Zuvivi.Player;

/// <summary>The save record of how often each item was bought.</summary>
public sealed class SaveData_PurchaseHistory : ISyncObject, IBinarySerialization
{
    public Dictionary<string, int> PurchasedItems { get; private init; } = [];

    /// <summary>
    /// ToDictionary throws on a repeated name, so the manager must list each name once.
    /// </summary>
    public static SaveData_PurchaseHistory GetSaveDataObject() =>
        new()
        {
            PurchasedItems = PurchaseHistoryManager
                .GetPurchasedItemsNames()
                .ToDictionary(static name => name, PurchaseHistoryManager.GetPurchaseCount),
        };

    public QVSyncObject Export()
    {
        var sync = new SyncData_PurchaseHistroy();
        // Without purchases the tree has no item key at all.
        if (PurchasedItems.Count == 0)
            return sync;
        var items = new QVSyncObject();
        foreach (var (name, count) in PurchasedItems)
            items.SetValue(name, count);
        sync.TakeOver(SyncData_PurchaseHistroy.Keys.PurchasedItems, items);
        return sync;
    }

    public void Import(QVSyncObject sync)
    {
        var items = sync.GetSyncObjectReference(SyncData_PurchaseHistroy.Keys.PurchasedItems);
        foreach (string name in items.GetKeys())
            PurchasedItems[name] = items.GetInt(name);
    }

    /// <summary>
    /// No format number leads the bytes, so a change of layout could not be told from the data.
    /// </summary>
    public void Write(QVBinaryWriter writer)
    {
        writer.Write(PurchasedItems.Count);
        foreach (var (name, count) in PurchasedItems)
        {
            writer.Write(name);
            writer.Write(count);
        }
    }

    public void Read(QVBinaryReader reader)
    {
        // The name in the brackets is evaluated before the right side, which matches the order of
        // writing. A repeated name keeps the last count.
        for (int count = reader.ReadCount(); count > 0; count--)
            PurchasedItems[reader.Read<string>()] = reader.Read<int>();
    }
}
