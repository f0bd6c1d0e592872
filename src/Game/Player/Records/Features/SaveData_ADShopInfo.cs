using Keys = Zuvivi.Player.SyncData_ADShopInfo.Keys;

namespace Zuvivi.Player;

/// <summary>The save record of one task's counters.</summary>
public sealed class SaveData_ADShopInfo : ISyncObject, IBinarySerialization
{
    private const int Format = 3;

    public string taskKey = "";
    public int todayTotalCollectTimes;
    public int todayTotalWatchADTimes;

    public QVSyncObject Export()
    {
        var sync = new SyncData_ADShopInfo();
        sync.SetValue(Keys.taskKey, taskKey);
        sync.SetValue(Keys.todayTotalCollectTimes, todayTotalCollectTimes);
        sync.SetValue(Keys.todayTotalWatchADTimes, todayTotalWatchADTimes);
        return sync;
    }

    public void Import(QVSyncObject sync)
    {
        taskKey = sync.GetString(Keys.taskKey) ?? "";
        todayTotalCollectTimes = sync.GetInt(Keys.todayTotalCollectTimes);
        todayTotalWatchADTimes = sync.GetInt(Keys.todayTotalWatchADTimes);
    }

    public void Write(QVBinaryWriter writer)
    {
        writer.Write(Format);
        writer.Write(taskKey);
        writer.Write(todayTotalCollectTimes);
        writer.Write(todayTotalWatchADTimes);
    }

    public void Read(QVBinaryReader reader)
    {
        if (reader.Read<int>() < Format)
            return;
        taskKey = reader.Read<string>();
        todayTotalCollectTimes = reader.Read<int>();
        todayTotalWatchADTimes = reader.Read<int>();
    }
}
