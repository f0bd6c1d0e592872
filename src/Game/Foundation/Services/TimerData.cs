namespace Zuvivi.Foundation;

/// <summary>A named countdown that goes on while the game is closed.</summary>
public sealed class TimerData
{
    public TimerData() { }

    public TimerData(string id, DateTime activationTime, double duration, bool remoteSyncFlag = false)
    {
        ID = id;
        ActivationTime = activationTime;
        Duration = duration;
        RemoteSyncFlag = remoteSyncFlag;
    }

    public string ID { get; set; } = "";

    /// <summary>By <see cref="Since.Now"/>.</summary>
    public DateTime ActivationTime { get; set; }

    public double RemainingTime { get; set; }

    public double Duration { get; set; }

    public EnumTimerStatus Status { get; set; }

    /// <summary>The remaining time isn't computed anew from the clock.</summary>
    public bool RemoteSyncFlag { get; set; }

    public TimeSpan TimeSinceUnlockStarted() => Since.Elapsed(ActivationTime);

    /// <summary>The date at which it runs out, for a countdown.</summary>
    public DateTime GetEndDate() => TimeUtils.UtcNow.AddSeconds(Duration) - TimeSinceUnlockStarted();

    /// <summary>The elapsed fraction, despite the name.</summary>
    public double GetRemainingTimePercentage() => TimeSinceUnlockStarted().TotalSeconds / Duration;
}
