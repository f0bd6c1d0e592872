namespace Zuvivi.Events;

/// <summary>Counts down to an event's start or end, once a second.</summary>
public sealed class EventCountdown : Component
{
    private DateTime end;
    private Action? passed;
    private float timer;

    [Authored]
    private Label label { get; set; } = null!;

    /// <param name="passed">Called once, when the moment has passed.</param>
    public void Run(DateTime end, Action passed)
    {
        (this.end, this.passed, timer) = (end, passed, 1);
        ShowTimeLeft();
    }

    protected override void OnFrame()
    {
        if (passed is not { } listener || (timer += Session.Clock.UnscaledFrameTime) < 1)
            return;
        timer = 0;
        ShowTimeLeft();
        if (TimeUtils.UtcNow <= end)
            return;
        passed = null;
        listener();
    }

    private void ShowTimeLeft() => label.Text = UIUtil.GetFormatTime(end - TimeUtils.UtcNow).SpaceUnits();
}
