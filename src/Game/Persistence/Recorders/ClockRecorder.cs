namespace Zuvivi.Persistence;

/// <summary>
/// How far the player has come in time. A confirmed date of more than a day before that shows that the clock was wrong, and
/// that it has just been set right.
/// </summary>
public sealed class ClockRecorder() : FlatRecorder(recordKey)
{
    public const string recordKey = "ClockRecorder";
    private const string Latest = "latest", SetRight = "setRight", Before = "before", Now = "now";

    private static readonly TimeSpan day = TimeSpan.FromDays(1);

    // What a killed game hadn't saved yet, and the parts of a second that the save leaves out.
    private static readonly TimeSpan unsaved = TimeSpan.FromMinutes(10);

    // Before is the wrong date at which the clock was set right, Now the last moment that was followed.
    private (DateTime Latest, DateTime SetRight, DateTime Before, DateTime Now) seen;

    public static ClockRecorder Instance => CustomSaveData.GetInstance().GetRecorder<ClockRecorder>(recordKey)!;

    /// <summary>Takes note of the present moment. Called with every date that the server tells.</summary>
    public void Follow()
    {
        if (NetworkHelper.isGetServerSuccess)
            seen = SeenBy(TimeUtils.UtcNow);
    }

    /// <summary>A moment beyond all that the player has seen stems from before the clock was set right, and counts as that.</summary>
    public DateTime Correct(DateTime moment)
    {
        var (latest, setRight, _, _) = SeenBy(TimeUtils.UtcNow);
        return moment > latest + unsaved ? setRight : moment;
    }

    /// <summary>The end of a period. One from before the clock was set right goes on with what was left of it then.</summary>
    public DateTime CorrectEnd(DateTime end, TimeSpan length)
    {
        var (latest, setRight, before, _) = SeenBy(TimeUtils.UtcNow);
        if (end - (latest + unsaved) <= length)
            return end;
        var left = end - before;
        return setRight + (left < length ? left : length);
    }

    public override void OnDataLoad(Dictionary<string, object?> dict)
    {
        base.OnDataLoad(dict);
        seen = Record.ContainsKey(Latest) ? (GetTime(Latest), GetTime(SetRight), GetTime(Before), GetTime(Record.ContainsKey(Now) ? Now : Latest)) : default;
    }

    public override void OnDataSave(Dictionary<string, object?> dict)
    {
        Follow();
        SetTime(Latest, seen.Latest);
        SetTime(SetRight, seen.SetRight);
        SetTime(Before, seen.Before);
        SetTime(Now, seen.Now);
        base.OnDataSave(dict);
    }

    // In a save of an older version, moments up to a day ahead may be right.
    private (DateTime Latest, DateTime SetRight, DateTime Before, DateTime Now) SeenBy(DateTime now) =>
        seen.Latest == default ? (now + day, now, default, now)
        : seen.Latest > now + day ? (now, now, seen.Now, now)
        : (seen.Latest > now ? seen.Latest : now, seen.SetRight, seen.Before, now);
}
