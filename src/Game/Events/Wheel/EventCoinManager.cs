namespace Zuvivi.Events;

/// <summary>The lucky wheel of the event being played: its slots, its price and the day's free spins.</summary>
public sealed partial class EventCoinManager : SingletonClass<EventCoinManager>
{
    public const string ConfigExcelPath = "EventCoin_Config";
    public const int DailyShows = 3;

    private const int CostStep = 100;

    /// <summary>The final prize can't come up before this many slots are won.</summary>
    private const int WinsBeforeFinalPrize = 6;

    /// <summary>The shortest time between two spins for a video.</summary>
    public static readonly TimeSpan timeSpan = TimeSpan.FromMinutes(5);

    private readonly List<EventCoinConfig> allConfigList = [];
    private DateTime day;

    /// <summary>Slots won with coins since the last final prize, today.</summary>
    public int coinDrawTimes { get; private set; }

    public int watchADLeftTimes { get; private set; } = DailyShows;

    public DateTime lastWatchADTime { get; private set; }

    /// <summary>Slots won since the last final prize.</summary>
    public int drawTimes { get; private set; }

    public List<int> drawResultList { get; private set; } = [];

    /// <summary>The live slots; the first holds the final prize.</summary>
    public List<EventCoinConfigDate> allRewardList { get; private set; } = [];

    /// <summary>The event whose level was entered last.</summary>
    public string currentEventName { get; set; } = "";

    public int coinCost => CostStep + CostStep * coinDrawTimes;

    public void OnStart() => LoadExcel();

    public void OpenPanel() => UIManager.Instance!.OpenUIPanel(UIPanel_EventCoin.Panel);

    public void LoadExcel()
    {
        allConfigList.Clear();
        foreach (var row in new ExcelTextDatabase(ConfigExcelPath).Rows)
            allConfigList.Add(new EventCoinConfig(row["phase"], row["rewardID"], row["chance"]));
        ResetRewardList();
    }

    public void ResetRewardList() =>
        allRewardList = allConfigList.ConvertAll(static row => new EventCoinConfigDate(row.phase, row.rewardID, row.chance));

    /// <summary>True for the first slot and for all that were won.</summary>
    public bool HoldsFinalPrize(int slot) => allRewardList[slot].rewardID == allRewardList[0].rewardID;

    /// <summary>What a slot grants, under the item names of the current event.</summary>
    public List<GiftReward> GetRewards(int slot) =>
        RewardsDefination
            .GetRewards(allRewardList[slot].rewardID)
            .ConvertAll(reward => reward with { name = KXEventManager.GetItemNameFromDict(currentEventName, reward.name ?? "") });

    /// <summary>Draws a slot by weight; -1 when there is none.</summary>
    public int ChanceToInt()
    {
        int[] weights =
        [
            .. allRewardList.Select(
                (slot, i) =>
                    drawTimes >= WinsBeforeFinalPrize ? slot.chance
                    : HoldsFinalPrize(i) ? 0
                    : allRewardList[StringToIntRewardName(slot.rewardID)].chance
            ),
        ];
        int rest = Globals.RandomInt(0, Math.Max(weights.Sum() - 1, 0));
        return Array.FindIndex(weights, weight => (rest -= weight) < 0);
    }

    /// <summary>The first slot that has a reward id.</summary>
    public int StringToIntRewardName(string rewardID)
    {
        if (allRewardList.Find(slot => slot.rewardID == rewardID) is { } found)
            return found.phase;
        MyDebug.LogErrorSp($"The wheel's reward name is invalid: {rewardID}");
        return 0;
    }

    /// <summary>Records the win of a slot, which holds the final prize from now on.</summary>
    public void SetNormalReward(int num, DrawWheelType type)
    {
        if (drawResultList.Contains(num))
            return;
        drawResultList.Add(num);
        allRewardList[num] = allRewardList[num] with { rewardID = allRewardList[0].rewardID };
        drawTimes++;
        if (type == DrawWheelType.Coin)
            coinDrawTimes++;
    }

    public void ResetRewardData()
    {
        ResetRewardList();
        (drawResultList, drawTimes, coinDrawTimes) = ([], 0, 0);
    }

    public void CheckNextDay()
    {
        if (Since.IsNewDay(day))
            StartDay();
    }

    public void ResetAllData()
    {
        ResetRewardData();
        StartDay();
    }

    public string GetSaveData() =>
        Json.Write(new EventCoinSaveData(coinDrawTimes, watchADLeftTimes, lastWatchADTime, drawTimes, drawResultList, allRewardList, day));

    /// <summary>A wheel of an earlier day comes back with its won slots, but with the first price and all shows.</summary>
    public void ParseSaveData(string json)
    {
        try
        {
            if (json.Length > 0 && Json.Read<EventCoinSaveData>(json) is { } saved)
                Take(saved);
        }
        catch (System.Text.Json.JsonException e)
        {
            MyDebug.LogErrorSp(e, $"The saved wheel of {currentEventName} can't be read.");
            UnreadableSaves.Keep($"{EventRecorder.recordKey}_eventCoin", json);
            ResetAllData();
        }
    }

    /// <summary>Stores a fresh wheel for an event. The wheel of another event that is being played stays as it is.</summary>
    public void ResetEventRecord(string eventName)
    {
        RefundOpenSpin(eventName);
        string played = eventName == currentEventName ? "" : GetSaveData();
        ResetAllData();
        EventRecorder.SetEventCoinData(eventName);
        ParseSaveData(played);
    }

    /// <summary>Has no effect: item names are mapped when they are shown and granted.</summary>
    public void ChangeEventItemName(string eventName) { }

    private void StartDay() => (coinDrawTimes, watchADLeftTimes, day) = (0, DailyShows, TimeUtils.UtcNow.Date);

    private void Take(EventCoinSaveData saved)
    {
        (coinDrawTimes, watchADLeftTimes, lastWatchADTime, drawTimes, day) = (
            saved.coinDrawTimes,
            saved.watchADLeftTimes,
            saved.lastWatchADTime,
            saved.drawTimes,
            saved.day
        );
        // Slots that were saved with another table can't be shown or paid.
        if (
            saved is { drawResultList: { } won, allRewardList: { } slots }
            && slots.Count == allConfigList.Count
            && slots.Index().All(slot => slot.Item?.phase == slot.Index && allConfigList.Exists(row => row.rewardID == slot.Item.rewardID))
        )
            (drawResultList, allRewardList) = (won, slots);
        else
            ResetRewardData();
        CheckNextDay();
    }
}
