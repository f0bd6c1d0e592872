/*
 * Runs the countdown of an alarm clock item and destroys the item when it ends. Init binds a clock
 * that starts now, InitFromSaveData one with its saved start, and both go through Bind. OnStarted
 * attaches a meter only to an item on a cell that has a clock, and without the meter OnFrame does
 * nothing. The time left is derived from the starting time and not counted down, so no remaining
 * time needs saving.
 */
namespace Zuvivi.Creatures;

/// <summary>An alarm clock that waits on the board until its time runs out.</summary>
public class Component_AlarmBonus : Component
{
    private Component_ProgressMeter? _meter;
    private Component_ProgressMeterRider? _progressMeterRider;
    /// <summary>
    /// At -1, any time left above 0 differs from it by more than 1, so the first frame with a meter
    /// draws it.
    /// </summary>
    private float _previousTimeRemaining = -1;

    public DrawnObject drawnObject => Get<DrawnObject>()!;

    /// <summary>Null when no clock was left for it.</summary>
    public QVAlarmClock? alarmClock { get; private set; }

    public string AlarmClockID => alarmClock?.id ?? "";

    /// <summary>When the countdown began, in ticks of <see cref="Since.Now"/>.</summary>
    public long StartingTime { get; private set; }

    public bool isOnCell => !drawnObject.IsIcon && drawnObject.m_metaCell is not null;

    public void Init(QVAlarmClock alarmClock)
    {
        Bind(alarmClock, Since.Now.Ticks);
        QVAnalyticsHelper.SendAlarmFunnelEvent("get", alarmClock.id, drawnObject.GUID);
    }

    /// <summary>
    /// If the id yields no clock, alarmClock stays null and OnStarted tries the next clock, with a
    /// new starting time. Unlike Init, this sends no "get" event.
    /// </summary>
    public void InitFromSaveData(SaveData_DrawnObject record) =>
        Bind(QVAlarmClockManager.GetAlarmClockWithId(record.m_alarmBonusId), record.m_alarmBonusStartingTime);

    /// <summary>
    /// A timeout of 600 with 150 seconds gone gives 450; past the timeout the result stays at 0.
    /// </summary>
    public float GetTimeRemaining() =>
        alarmClock is null
            ? 0
            : (float)Math.Max(0, alarmClock.timeout - Since.Elapsed(new DateTime(StartingTime, DateTimeKind.Utc)).TotalSeconds);

    protected override void OnStarted()
    {
        if (!isOnCell)
            return;
        if (alarmClock is null && QVAlarmClockManager.GetNextAlarmClock() is { } next)
            Init(next);
        if (alarmClock is null)
            return;
        _meter = drawnObject.AttachProgressBar("WorldUI_Slider_AlarmBonus", verticalOffset: -0.15f);
        _progressMeterRider = _meter?.ProgressBar?.Get<Component_ProgressMeterRider>();
    }

    protected override void OnFrame()
    {
        if (alarmClock is null || !_meter.Exists())
            return;
        float left = GetTimeRemaining();
        if (left <= 0)
        {
            // Cleared first, so a later frame stops at the check above and does not destroy the
            // item again.
            _meter = null;
            drawnObject.DestroyDrawnObject();
        }
        else if (MathF.Abs(left - _previousTimeRemaining) > 1)
        {
            _previousTimeRemaining = left;
            _meter.ShowProgress(left / alarmClock.timeout);
            _progressMeterRider!.OptionalLabel_1.SetText(Timer.GetDisplayString(left, addLeadingZeros: false));
        }
    }

    /// <summary>
    /// The ticks are clamped because GetTimeRemaining builds a DateTime from them, and its
    /// constructor throws outside this range.
    /// </summary>
    private void Bind(QVAlarmClock? clock, long startingTime)
    {
        (alarmClock, StartingTime) = (clock, Math.Clamp(startingTime, 0, DateTime.MaxValue.Ticks));
        clock?.attachedDrawnObjectGuid = drawnObject.GUID_String;
    }
}
