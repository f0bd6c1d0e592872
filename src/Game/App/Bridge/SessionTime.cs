namespace Zuvivi.App;

/// <summary>The session's clock for code that knows nothing of the engine.</summary>
internal sealed class SessionTime(Clock clock) : TimeProvider
{
    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override DateTimeOffset GetUtcNow() => new(clock.UtcNow, TimeSpan.Zero);

    public override long GetTimestamp() => (long)(clock.RealTime * TimeSpan.TicksPerSecond);
}
