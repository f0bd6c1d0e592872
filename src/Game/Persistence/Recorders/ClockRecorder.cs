namespace Zuvivi.Persistence;

/// <summary>
/// How far the player has come in time. A confirmed date of more than a day before that shows that the clock was wrong, and
/// that it has just been set right.
/// </summary>
public sealed class ClockRecorder() : FlatRecorder(recordKey)
{
    public const string recordKey = "ClockRecorder";
    private const string Latest = "latest", SetRight = "setRight";

    private static readonly TimeSpan day = TimeSpan.FromDays(1);

    // What a killed game hadn't saved yet, and the parts of a second that the save leaves out.
    private static readonly TimeSpan unsaved = TimeSpan.FromMinutes(10);

    private (DateTime Latest, DateTime SetRight) seen;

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
        var (latest, setRight) = SeenBy(TimeUtils.UtcNow);
        return moment > latest + unsaved ? setRight : moment;
    }

    public override void OnDataLoad(Dictionary<string, object?> dict)
    {
        base.OnDataLoad(dict);
        seen = Record.ContainsKey(Latest) ? (GetTime(Latest), GetTime(SetRight)) : default;
    }

    public override void OnDataSave(Dictionary<string, object?> dict)
    {
        Follow();
        SetTime(Latest, seen.Latest);
        SetTime(SetRight, seen.SetRight);
        base.OnDataSave(dict);
    }

    // In a save of an older version, moments up to a day ahead may be right.
    private (DateTime Latest, DateTime SetRight) SeenBy(DateTime now) =>
        seen.Latest == default ? (now + day, now)
        : seen.Latest > now + day ? (now, now)
        : (seen.Latest > now ? seen.Latest : now, seen.SetRight);
}
