namespace Zuvivi.Ads;

/// <summary>Countdowns to a server time.</summary>
internal static class Countdowns
{
    /// <summary>Time stamps hold whole seconds. The end is rounded up, so that the moment has passed when <paramref name="ended"/> runs.</summary>
    public static void RunUntil(this KitCountdown countdown, DateTime end, Action ended) =>
        countdown.Run(new TimeStamp((ulong)Math.Ceiling((end - DateTime.UnixEpoch).TotalSeconds)), ended);
}
