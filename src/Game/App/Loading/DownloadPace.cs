namespace Zuvivi.App;

/// <summary>How well a download goes, and so whether to wait for it any longer.</summary>
/// <param name="Stalled">Seconds since the last byte came.</param>
/// <param name="IsServerUnknown">The server hasn't even told its version.</param>
internal readonly record struct DownloadPace(long Bytes, double Seconds, double Stalled, bool IsServerUnknown)
{
    private double KilobytesPerSecond => Bytes / 1024 / Math.Max(Seconds, 0.001);

    public bool IsHopeless => IsServerUnknown && Stalled > 3 || Stalled > 8 || Seconds > 10 && KilobytesPerSecond < 20 || Seconds > 100;

    public bool IsSlow => IsServerUnknown && Stalled > 1 || Stalled > 4 || Seconds > 7 && KilobytesPerSecond < 30 || Seconds > 80;
}
