using Keys = Zuvivi.Player.SyncData_ADShop.Keys;

namespace Zuvivi.Player;

/// <summary>The save record of the ad shop's day.</summary>
public sealed class SaveData_ADShop : ISyncObject, IBinarySerialization
{
    private const int Format = 2;

    public DateTime lastWatchDateTime;
    public List<SaveData_ADShopInfo> adShopInfoList = [];

    public QVSyncObject Export()
    {
        var tasks = new QVSyncObject();
        for (int i = 0; i < adShopInfoList.Count; i++)
            tasks.TakeOver(i, adShopInfoList[i].Export());
        var sync = new SyncData_ADShop();
        sync.SetValue(Keys.lastWatchDateTime, TicksText.Of(lastWatchDateTime));
        sync.TakeOver(Keys.adShopInfoList, tasks);
        return sync;
    }

    public void Import(QVSyncObject sync)
    {
        lastWatchDateTime = TicksText.Read(sync.GetString(Keys.lastWatchDateTime)) ?? default;
        foreach (var nested in sync.GetSyncObjectReference(Keys.adShopInfoList).NestedObjects())
        {
            var task = new SaveData_ADShopInfo();
            task.Import(nested);
            adShopInfoList.Add(task);
        }
    }

    public void Write(QVBinaryWriter writer)
    {
        writer.Write(Format);
        writer.Write(TicksText.Of(lastWatchDateTime));
        writer.Write(adShopInfoList.Count);
        foreach (var task in adShopInfoList)
            task.Write(writer);
    }

    public void Read(QVBinaryReader reader)
    {
        if (reader.Read<int>() < Format)
            return;
        lastWatchDateTime = TicksText.Read(reader.Read<string>()) ?? throw new InvalidDataException("The show shop's time can't be read.");
        for (int count = reader.ReadCount(); count > 0; count--)
        {
            var task = new SaveData_ADShopInfo();
            task.Read(reader);
            adShopInfoList.Add(task);
        }
    }
}
