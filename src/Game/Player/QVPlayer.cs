namespace Zuvivi.Player;

/// <summary>The player's counters of this run: rewarded videos with their windows, and what friends are owed.</summary>
public sealed partial class QVPlayer
{
    public int socialZuviviClaimed;
    public int invitesSent;
    public long inviteResetTime;
    public int giftsSent;
    public long giftResetTime;
    public long findFriendsResetTime;
    public List<string>? cachedFindFriendsIds;
    public int rvChaliceWatchCount;

    /// <summary>When the first video of the window was watched, as a file time.</summary>
    public long rvChaliceWatchTime;

    public int rvZuviviSleepWatchCount;
    public long rvZuviviSleepWatchTime;
    public bool isVizodEnabled;

    public void IncrementRvZuviviSleepCount()
    {
        ResetRvZuviviSleepCount();
        if (rvZuviviSleepWatchCount++ == 0)
            rvZuviviSleepWatchTime = Since.Now.ToFileTimeUtc();
    }

    /// <summary>Begins to count anew once the window is over.</summary>
    public void ResetRvChaliceCount()
    {
        if (IsTimerExpired(rvChaliceWatchTime, TolmiraAppConfig.RV_CHALICE_COOLDOWN))
            rvChaliceWatchCount = 0;
    }

    public void ResetRvZuviviSleepCount()
    {
        if (IsTimerExpired(rvZuviviSleepWatchTime, TolmiraAppConfig.RV_ZUVIVI_SLEEP_COOLDOWN))
            rvZuviviSleepWatchCount = 0;
    }

    public static bool IsTimerExpired(long timestamp, int minutes)
    {
        try
        {
            return Since.Elapsed(DateTime.FromFileTimeUtc(timestamp)).TotalMinutes >= minutes;
        }
        catch (ArgumentOutOfRangeException)
        {
            return true;
        }
    }
}
