namespace Zuvivi.Publisher;

/// <summary>A time in which something is open; the end no longer belongs to it.</summary>
internal readonly record struct CalendarWindow(DateTime Notice, DateTime Start, DateTime End)
{
    public TimeSpan Distance(DateTime now) => now < Start ? Start - now : now < End ? TimeSpan.Zero : now - End + TimeSpan.FromTicks(1);
}
