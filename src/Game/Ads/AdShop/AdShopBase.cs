namespace Zuvivi.Ads;

/// <summary>A ad shop's tasks, and the day's counters.</summary>
public abstract class AdShopBase<T> : SingletonClass<T>, IAdShop
    where T : AdShopBase<T>, new()
{
    public Dictionary<string, ADShop_Task>? adShopTaskDict { get; protected set; }

    public int watchADIntervelCD { get; private set; } = 300;

    public DateTime lastWatchDateTime { get; set; }

    /// <summary>The table has been built.</summary>
    public bool isInitData { get; set; }

    protected bool AreAllUsedUp
    {
        get
        {
            if (!isInitData)
                Load(false);
            if (adShopTaskDict is null)
                return true;
            if (Since.IsNewDay(lastWatchDateTime))
                return adShopTaskDict.Count == 0;
            foreach (var task in adShopTaskDict.Values)
                if (!task.IsUsedUp)
                    return false;
            return true;
        }
    }

    public virtual void RefreshData(bool forceUpdate)
    {
        Load(forceUpdate);
        CalculateDate();
    }

    /// <summary>Builds the table and reads the counters, unless that is done already.</summary>
    protected virtual void Load(bool forceUpdate)
    {
        if (NorvikSdk.GetRemoteConfigInt(RemoteConfig.ADShop_cd) is > 1 and var interval)
            watchADIntervelCD = interval;
        if (!isInitData || forceUpdate)
        {
            if (ReadTable() is not { Count: > 0 } table)
                return;
            (adShopTaskDict, isInitData) = (table, true);
            LoadData();
        }
    }

    public void LoadData()
    {
        if (adShopTaskDict is null || ReadRecord() is not { } record)
            return;
        lastWatchDateTime = record.lastWatchDateTime;
        foreach (var saved in record.adShopInfoList)
            if (adShopTaskDict.TryGetValue(saved.taskKey, out var task))
                (task.todayTotalCollectTimes, task.todayTotalWatchADTimes) = (saved.todayTotalCollectTimes, saved.todayTotalWatchADTimes);
    }

    public void CalculateDate()
    {
        if (adShopTaskDict is null || !Since.IsNewDay(lastWatchDateTime))
            return;
        foreach (var task in adShopTaskDict.Values)
            (task.todayTotalCollectTimes, task.todayTotalWatchADTimes) = (0, 0);
        lastWatchDateTime = TimeUtils.UtcNow;
        SaveData();
    }

    public void SaveData() =>
        WriteRecord(
            new SaveData_ADShop
            {
                lastWatchDateTime = lastWatchDateTime,
                adShopInfoList =
                [
                    .. (adShopTaskDict ?? []).Values.Select(static task => new SaveData_ADShopInfo
                    {
                        taskKey = task.taskKey,
                        todayTotalCollectTimes = task.todayTotalCollectTimes,
                        todayTotalWatchADTimes = task.todayTotalWatchADTimes,
                    }),
                ],
            }
        );

    protected abstract Dictionary<string, ADShop_Task> ReadTable();

    protected abstract SaveData_ADShop? ReadRecord();

    protected abstract void WriteRecord(SaveData_ADShop record);
}
