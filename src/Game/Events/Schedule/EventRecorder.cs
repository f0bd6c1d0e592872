using Section = System.Collections.Generic.Dictionary<string, object?>;

namespace Zuvivi.Events;

/// <summary>The saved data of each event: one dictionary of values for each event's name.</summary>
public sealed partial class EventRecorder : Recorder
{
    public const string recordKey = "EventRecorder";

    // Values written outside of any event aren't saved: an entry without a name would count as a played event.
    private readonly Section unnamed = [];
    private Section record = [];

    public static EventRecorder Instance => CustomSaveData.GetInstance().GetRecorder<EventRecorder>(recordKey)!;

    public override void OnDataLoad(Section dict)
    {
        record = ReadSection(dict, recordKey);
        foreach (var values in record.Values.OfType<Section>())
            RenameOldPoints(values);
    }

    public override void OnDataSave(Section dict) => dict[recordKey] = record;

    /// <summary>An event's values. Reading them creates the event's entry.</summary>
    public static Section GetDict(string eventName)
    {
        var my = Instance;
        if (string.IsNullOrEmpty(eventName))
            return my.unnamed;
        if (my.record.GetValueOrDefault(eventName) is not Section values)
            my.record[eventName] = values = [];
        return values;
    }

    public static string GetData(string eventName, string key) => ServerUtils.GetString(GetDict(eventName), key);

    public static void SetData(string eventName, string key, object? value) => GetDict(eventName)[key] = value;

    public static void DeleteData(string eventName) => Instance.record.Remove(eventName);

    public static List<string> GetAllEventName() => [.. Instance.record.Keys];

    /// <summary>Tests for an entry without creating it.</summary>
    public static bool Contains(string eventName) => Instance.record.ContainsKey(eventName);

    public static bool HasEventRecord(params string[]? excludedNames) => Instance.record.Keys.Except(excludedNames ?? []).Any();

    /// <summary>A new run of the event begins.</summary>
    public static void ClearRecorder(string eventName)
    {
        KXEventManager.TrackEndState();
        if (!Contains(eventName))
            return;
        SetScore(eventName, 0);
        SetRewardAcquireMaxLevel(eventName, 0);
        SetKXEventHasGetGoalReward(eventName, false);
        KXEventManager.ResetAddOnsAndTypes(eventName);
        SetKXEventEndPackOpenState(eventName, false);
        SetKXEventEndPackBuyState(eventName, false);
        SetKXEventDoubleRewardOpenState(eventName, false);
        ResetTrackEventAbout(eventName);
    }

    /// <summary>Another run of the event begins. One that a wrong clock has ended goes on with its points and its paid pass.</summary>
    public static void ChangeRun(string eventName, DateTime end)
    {
        string? resumed = Contains(eventName)
            ? LeftRuns.Change(recordKey + "_Left", NameOf(GetEndTime(eventName)), Json.Write(GetDict(eventName)), NameOf(end))
            : null;
        ClearRecorder(eventName);
        if (resumed is not null)
            Instance.record[eventName] = Json.ReadDict(resumed);

        string NameOf(DateTime runEnd) => $"{eventName} {TimeUtils.ToUtcTimeStr(runEnd)}";
    }

    public static void ResetTrackEventAbout(string eventName)
    {
        SetPlayNum(eventName, 0);
        SetLivingCellNum(eventName, 0);
        SetPlaySecond(eventName, 0);
        SetTrackEndState(eventName, false);
    }

    public static int GetScore(string eventName) => GetInt(eventName, "score");

    public static void SetScore(string eventName, int score)
    {
        if (score > 0)
            GameTaskHandler.TryTriggerAction(GameActionTypeID.ActivityReachScore, TaskActivity.Event, score, isTotal: true);
        SetData(eventName, "score", score);
    }

    private static int GetInt(string eventName, string key) => ServerUtils.GetInt(GetDict(eventName), key);

    private static bool GetBool(string eventName, string key) => GetDict(eventName).GetValueOrDefault(key) is true;

    private static void SetTime(string eventName, string key, DateTime time) => SetData(eventName, key, TimeUtils.ToUtcTimeStr(time));

    private static string Numbered(string key, int number) => FormattableString.Invariant($"{key}{number:D2}");

    /// <summary>A value that is stored as JSON text; empty when there is none or it can't be read.</summary>
    private static T GetJson<T>(string eventName, string key)
        where T : class, new() => ReadJson<T>(GetDict(eventName), key, $"{recordKey}_{key}") ?? new();
}
