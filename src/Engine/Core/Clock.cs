using System.Diagnostics;

namespace Zuvivi.Engine;

/// <summary>Game time, unscaled time and real time of a session, plus the wall clock.</summary>
public class Clock
{
    /// <summary>The longest step that one frame can bring, in seconds, however long it really took.</summary>
    public const float LongestFrame = 0.1f;

    /// <summary>Ratio of game time to real time; 0 pauses.</summary>
    public float TimeScale { get; set; } = 1;

    /// <summary>Game seconds elapsed in this frame.</summary>
    public float FrameTime { get; private set; }

    /// <summary>Seconds elapsed in this frame, ignoring the time scale.</summary>
    public float UnscaledFrameTime { get; private set; }

    /// <summary>Game seconds since the start.</summary>
    public double GameTime { get; private set; }

    /// <summary>Seconds since the start, whatever the time scale, as the frames have counted them.</summary>
    public double UnscaledTime { get; private set; }

    /// <summary>Frames since the start.</summary>
    public int FrameCount { get; private set; }

    /// <summary>Real seconds since the start, also within a frame.</summary>
    public virtual double RealTime => Stopwatch.GetElapsedTime(started).TotalSeconds;

    /// <summary>The system time in UTC.</summary>
#pragma warning disable RS0030 // the one place that asks the system
    public virtual DateTime UtcNow => DateTime.UtcNow;
#pragma warning restore RS0030

    /// <summary>The device's local time.</summary>
    public DateTime LocalNow => UtcNow + LocalOffset;

    /// <summary>The current offset of local time from UTC.</summary>
    public virtual TimeSpan LocalOffset => TimeZoneInfo.Local.GetUtcOffset(UtcNow);

    private readonly long started = Stopwatch.GetTimestamp();

    /// <summary>Begins the next frame, which lasts so many seconds.</summary>
    public virtual void NextFrame(float seconds)
    {
        UnscaledFrameTime = Math.Clamp(seconds, 0, LongestFrame);
        FrameTime = UnscaledFrameTime * TimeScale;
        GameTime += FrameTime;
        UnscaledTime += UnscaledFrameTime;
        FrameCount++;
    }
}

/// <summary>A clock that is advanced by hand, so that tests can skip days instantly.</summary>
public sealed class ManualClock(DateTime start) : Clock
{
    private double real;
    private DateTime now = start;

    public ManualClock()
        : this(new DateTime(2026, 3, 2, 9, 0, 0, DateTimeKind.Utc)) { }

    public override double RealTime => real;

    public override DateTime UtcNow => now;

    public override TimeSpan LocalOffset => TimeSpan.Zero;

    public override void NextFrame(float seconds)
    {
        base.NextFrame(seconds);
        Advance(TimeSpan.FromSeconds(seconds));
    }

    /// <summary>Moves the wall clock alone, as a suspend does, or a player who sets the date.</summary>
    public void ShiftWallClock(TimeSpan time) => now += time;

    /// <summary>Lets time pass without a frame, as when the game was closed or the computer slept.</summary>
    public void Advance(TimeSpan time)
    {
        real += time.TotalSeconds;
        now += time;
    }
}
