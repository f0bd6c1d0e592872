namespace Zuvivi.Persistence;

/// <summary>How many ads were watched towards each offer to double an item. A pause of half an hour forgets them.</summary>
public sealed class SpacePotADTimesRecorder() : FlatRecorder(recordKey)
{
    public const string recordKey = "SpacePotADTimesRecorder";
    private const string LastUpdate = "lastUpdateTime";
    private const int MinutesKept = 30;

    public static SpacePotADTimesRecorder Instance => CustomSaveData.GetInstance().GetRecorder<SpacePotADTimesRecorder>(recordKey)!;

    public int GetWatchADTimes(string timerId) => ServerUtils.GetInt(Record, timerId);

    public void UpdateWatchADTimes(string timerId)
    {
        SetLastUpdateTime();
        Record[timerId] = GetWatchADTimes(timerId) + 1;
    }

    public void SetLastUpdateTime() => SetTime(LastUpdate, TimeUtils.UtcNow);

    public string GetLastUpdateTime() => ServerUtils.GetString(Record, LastUpdate);

    public void Check()
    {
        if (GetLastUpdateTime().Length == 0 || (TimeUtils.UtcNow - GetTime(LastUpdate)).Duration() <= TimeSpan.FromMinutes(MinutesKept))
            return;
        Record.Clear();
        SetLastUpdateTime();
    }

    public override void OnDataSave(Dictionary<string, object?> dict)
    {
        Check();
        base.OnDataSave(dict);
    }
}
