using System.Collections;
using System.Globalization;

namespace Zuvivi.App;

/// <summary>Counts frames, for testers.</summary>
public sealed class FPSCounterMB : Component
{
    [Authored]
    private int nbDecimal = 1;

    [Authored]
    private float frequency = 0.5f;

    private float accum;
    private int frames;

    /// <summary>Frames a second of the last half second.</summary>
    public string FramePerSecond { get; private set; } = "";

    protected override void OnStarted() => StartRoutine(Measure());

    protected override void OnFrame()
    {
        var clock = Session.Clock;
        if (clock.FrameTime <= 0)
            return;
        accum += clock.TimeScale / clock.FrameTime;
        frames++;
    }

    private IEnumerator Measure()
    {
        while (true)
        {
            if (frames > 0)
                FramePerSecond = (accum / frames).ToString("F" + Math.Clamp(nbDecimal, 0, 10), CultureInfo.InvariantCulture);
            accum = 0;
            frames = 0;
            yield return Wait.Seconds(frequency);
        }
    }
}
