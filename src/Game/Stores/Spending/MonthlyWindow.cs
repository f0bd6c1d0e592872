namespace Zuvivi.Stores;

/// <summary>Some days of every month, in UTC.</summary>
public readonly record struct MonthlyWindow(int FirstDay, int Days)
{
    public DateTime Start(DateTime month) => new(month.Year, month.Month, FirstDay, 0, 0, 0, DateTimeKind.Utc);

    public DateTime End(DateTime month) => Start(month).AddDays(Days);

    public bool Contains(DateTime time) => time >= Start(time) && time < End(time);
}
