namespace Zuvivi.Player;

/// <summary>The save record of a pack that the player assembled. No feature writes it.</summary>
public sealed class SaveData_AutoChooseShop : ISyncObject, IBinarySerialization
{
    public const int Format = 2;
    private const int EntriesKey = 3;
    private const int ItemKey = 0;
    private const int CountKey = 1;

    public string? saveID;
    public int numOfGems;
    public Dictionary<string, int>? selectedItemDict;

    public void Write(QVBinaryWriter writer)
    {
        writer.Write(Format);
        writer.Write(selectedItemDict is null ? "?" : saveID ?? "");
        writer.Write(selectedItemDict is null ? 0 : numOfGems);
        writer.Write(selectedItemDict?.Count ?? 0);
        foreach (var (item, count) in selectedItemDict ?? [])
        {
            writer.Write(item);
            writer.Write(count);
        }
    }

    public void Read(QVBinaryReader reader)
    {
        (saveID, numOfGems, selectedItemDict) = (null, 0, []);
        if (reader.Read<int>() < Format)
            return;
        (saveID, numOfGems) = (reader.Read<string>(), reader.Read<int>());
        for (int left = reader.Read<int>(); left > 0; left--)
            selectedItemDict[reader.Read<string>()] = reader.Read<int>();
    }

    public QVSyncObject Export()
    {
        var sync = new SyncData_AutoChooseShop();
        sync.SetValue(SyncData_AutoChooseShop.Keys.saveID, selectedItemDict is null ? 0 : (object?)saveID);
        sync.SetValue(SyncData_AutoChooseShop.Keys.numOfGems, selectedItemDict is null ? 0 : numOfGems);
        sync.SetValue(SyncData_AutoChooseShop.Keys.selectedItemDict, selectedItemDict?.Count ?? 0);
        if (selectedItemDict is null)
            return sync;
        var entries = new QVSyncObject();
        foreach (var (item, count) in selectedItemDict)
        {
            var entry = new QVSyncObject();
            entry.SetValue(ItemKey, item);
            entry.SetValue(CountKey, count);
            entries.SetValue(entries.Count, entry);
        }
        sync.SetValue(EntriesKey, entries);
        return sync;
    }

    public void Import(QVSyncObject syncData)
    {
        saveID = syncData.GetString(SyncData_AutoChooseShop.Keys.saveID);
        numOfGems = syncData.GetInt(SyncData_AutoChooseShop.Keys.numOfGems);
        selectedItemDict = [];
        if (syncData.GetInt(SyncData_AutoChooseShop.Keys.selectedItemDict) == 0)
            return;
        foreach (var entry in syncData.GetSyncObject(EntriesKey).NestedObjects())
            selectedItemDict[entry.GetString(ItemKey) ?? ""] = entry.GetInt(CountKey);
    }
}
