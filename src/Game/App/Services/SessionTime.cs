namespace Zuvivi.App;

/// <summary>Adapts the session's clock for code that doesn't reference the engine.</summary>
internal sealed class SessionTime(Clock clock) : TimeProvider
{
    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override DateTimeOffset GetUtcNow() => new(clock.UtcNow, TimeSpan.Zero);

    public override long GetTimestamp() => (long)(clock.RealTime * TimeSpan.TicksPerSecond);
}
