namespace Zuvivi.Ui;

/// <summary>Counts down to a moment by itself, and stops at zero.</summary>
public sealed class KitCountdown : Component
{
    private TimeStamp? end;
    private Action? ended;
    private int shownSeconds;

    [Authored]
    private UI_TimeCount display { get; set; } = null!;

    /// <param name="ended">Called once, in the first frame in which the countdown is visible and no time is left.</param>
    public void Run(TimeStamp end, Action? ended = null)
    {
        (this.end, this.ended) = (end, ended);
        ShowSeconds(end.SecondsLeft);
    }

    /// <summary>Stops counting and shows a text instead.</summary>
    public void Stop(string text)
    {
        (end, ended) = (null, null);
        display.SetTimeStr(text);
    }

    protected override void OnFrame()
    {
        if (end is null)
            return;
        int seconds = end.SecondsLeft;
        if (seconds != shownSeconds)
            ShowSeconds(seconds);
        if (seconds > 0)
            return;
        var listener = ended;
        (end, ended) = (null, null);
        listener?.Invoke();
    }

    private void ShowSeconds(int seconds)
    {
        shownSeconds = seconds;
        display.SetTimeStr(UIUtil.GetFormatTime(seconds).SpaceUnits());
    }
}
