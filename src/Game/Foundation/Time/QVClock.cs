namespace Zuvivi.Foundation;

/// <summary>An interval on the device's clock, which can repeat.</summary>
public sealed class QVClock
{
    public QVClock() { }

    public QVClock(float seconds)
    {
        timeStart = now;
        timeEnd = timeStart + (long)((double)seconds * TimeSpan.TicksPerSecond);
    }

    public QVClock(long start, long end) => (timeStart, timeEnd) = (start, end);

    public long timeStart { get; private set; }

    public long timeEnd { get; private set; }

    public long duration => timeEnd - timeStart;

    public static long now => Session.Clock.UtcNow.Ticks;

    public int GetRemaining() => Seconds(timeEnd - now);

    public int GetElapsed() => Seconds(now - timeStart);

    public bool IsDue() => now >= timeEnd;

    public int GetCyclesElapsed() => (int)Math.Floor((double)(now - timeStart) / duration);

    public void Reset()
    {
        long length = duration;
        timeStart = now;
        timeEnd = timeStart + length;
    }

    /// <summary>Moves on by whole lengths until the end lies ahead.</summary>
    public void ResetCycleSensitive()
    {
        long length = duration;
        long late = now - timeEnd;
        if (late > 0)
            timeEnd += (late + length - 1) / length * length;
        timeStart = timeEnd - length;
    }

    public QVClock Clone() => new(timeStart, timeEnd);

    private static int Seconds(long ticks) => (int)Math.Ceiling(ticks / (double)TimeSpan.TicksPerSecond);
}
