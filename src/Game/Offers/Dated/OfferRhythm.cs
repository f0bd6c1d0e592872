namespace Zuvivi.Offers;

/// <summary>Two days of a player's first week, and after that week two days of every other week.</summary>
/// <param name="DaysAfterFirstLogin">When the first window opens.</param>
/// <param name="FirstWeekday">When the later windows open.</param>
public readonly record struct OfferRhythm(int DaysAfterFirstLogin, DayOfWeek FirstWeekday)
{
    private const int Days = 2;
    private const int Week = 7;

    public static bool IsNewPlayer(DateTime now, DateTime firstLogin) => (now - firstLogin).Days < Week;

    public bool IsOpen(DateTime now, DateTime firstLogin) =>
        IsNewPlayer(now, firstLogin)
            ? TimeUtils.CheckIfTimeBetweenTwoDate(now, firstLogin.Date.AddDays(DaysAfterFirstLogin), End(now, firstLogin))
            : TimeUtils.IsDuoWeek(now) && (now.DayOfWeek - FirstWeekday + Week) % Week < Days;

    public DateTime End(DateTime now, DateTime firstLogin) =>
        IsNewPlayer(now, firstLogin)
            ? firstLogin.Date.AddDays(DaysAfterFirstLogin + Days)
            : TimeUtils.GetNextTargetWeekDay(now, (DayOfWeek)(((int)FirstWeekday + Days) % Week));
}
