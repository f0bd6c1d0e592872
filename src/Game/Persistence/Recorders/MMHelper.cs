namespace Zuvivi.Persistence;

/// <summary>Whether a level was completed today already.</summary>
public static class MMHelper
{
    public const string Daily_First_Level_Time = "dailyfirst_time";

    public static bool IsTodayDailyFirstLevel()
    {
        long ticks = MMUtils.GetLong(Daily_First_Level_Time);
        return ticks <= 0 || ticks > DateTime.MaxValue.Ticks || Since.IsNewDay(new DateTime(ticks));
    }

    // Uses the server's clock, as the query does.
    public static void SetTodayDailyFirstTime() => MMUtils.SetLong(Daily_First_Level_Time, TimeUtils.UtcNow.Ticks);
}
