namespace Zuvivi.Engine;

/// <summary>Detects a long gap between two frames: the computer was suspended, or the window was blocked.</summary>
public sealed class StallWatch
{
    private const double StallSeconds = 5;

    private DateTime? lastFrame;

    /// <summary>Call once a frame. The monotonic clock stands still in a suspend, so the wall clock is asked as well.</summary>
    /// <param name="frameSeconds">The time since the last frame by the monotonic clock.</param>
    public bool HasStalled(double frameSeconds)
    {
        var now = Session.Clock.UtcNow;
        double wallSeconds = (now - (lastFrame ?? now)).TotalSeconds;
        lastFrame = now;
        return Math.Max(frameSeconds, wallSeconds) > StallSeconds;
    }
}
