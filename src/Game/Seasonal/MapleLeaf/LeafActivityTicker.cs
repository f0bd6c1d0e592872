namespace Zuvivi.Seasonal;

/// <summary>Passes frames and focus changes to <see cref="LeafActivityManager"/> in every scene.</summary>
public sealed class LeafActivityTicker : Component
{
    private float sinceCheck;

    protected override void OnFrame()
    {
        LeafActivityManager.Instance.CountDown(Session.Clock.FrameTime);
        if ((sinceCheck += Session.Clock.FrameTime) < 1)
            return;
        sinceCheck = 0;
        LeafActivityManager.Instance.BringUpToDate();
    }

    protected override void OnAppFocus(bool focused) => LeafActivityManager.Instance.ResetCountdown();

    protected override void OnAppPause(bool paused) => LeafActivityManager.Instance.ResetCountdown();
}
