namespace Zuvivi.Ads;

/// <summary>The show shop's tasks, and the day's counters.</summary>
public sealed class ADShopSystem : SingletonClass<ADShopSystem>, IAdShop
{
    public Dictionary<string, ADShop_Task>? adShopTaskDict { get; private set; }

    public int watchADIntervelCD { get; private set; } = 300;

    public DateTime lastWatchDateTime { get; set; }

    /// <summary>The table has been built.</summary>
    public bool isInitData { get; set; }

    public bool IsTodayAllCollected
    {
        get
        {
            if (!isInitData || !TimeUtils.IsToday(lastWatchDateTime))
                RefreshData(false);
            if (adShopTaskDict is null)
                return true;
            foreach (var task in adShopTaskDict.Values)
                if (!task.IsUsedUp)
                    return false;
            return true;
        }
    }

    public void RefreshData(bool forceUpdate)
    {
        if (NorvikSdk.GetRemoteConfigInt(RemoteConfig.ADShop_cd) is > 1 and var interval)
            watchADIntervelCD = interval;
        if (!isInitData || forceUpdate)
        {
            if (RemoteConfig.Instance.TryGetADShopDict is not { Count: > 0 } table)
                return;
            (adShopTaskDict, isInitData) = (table, true);
            LoadData();
        }
        CalculateDate();
    }

    public void LoadData()
    {
        if (adShopTaskDict is null || QVSaveLoad.LoadADShop() is not { } record)
            return;
        lastWatchDateTime = record.lastWatchDateTime;
        foreach (var saved in record.adShopInfoList)
            if (adShopTaskDict.TryGetValue(saved.taskKey, out var task))
                (task.todayTotalCollectTimes, task.todayTotalWatchADTimes) = (saved.todayTotalCollectTimes, saved.todayTotalWatchADTimes);
    }

    public void CalculateDate()
    {
        if (adShopTaskDict is null || TimeUtils.IsToday(lastWatchDateTime))
            return;
        foreach (var task in adShopTaskDict.Values)
            (task.todayTotalCollectTimes, task.todayTotalWatchADTimes) = (0, 0);
        lastWatchDateTime = TimeUtils.UtcNow;
        SaveData();
    }

    public void SaveData() => QVSaveLoad.SaveADShop(new SaveData_ADShop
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
    });
}
