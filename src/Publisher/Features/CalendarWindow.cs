namespace Zuvivi.Publisher;

/// <summary>A period in which something is open; the end is exclusive.</summary>
internal readonly record struct CalendarWindow(DateTime Notice, DateTime Start, DateTime End)
{
    public TimeSpan Distance(DateTime now) =>
        now < Start ? Start - now
        : now < End ? TimeSpan.Zero
        : now - End + TimeSpan.FromTicks(1);
}
