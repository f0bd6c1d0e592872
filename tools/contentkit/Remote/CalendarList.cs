using System.Globalization;

namespace Zuvivi.Tools.Contents;

/// <summary>Tells what is open on a day.</summary>
internal static class CalendarList
{
    public static int Print(string date, string folder)
    {
        if (
            !DateTime.TryParseExact(
                date,
                "yyyy-MM-dd",
                CultureInfo.InvariantCulture,
                DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal,
                out var day
            )
        )
        {
            Console.Error.WriteLine("Write the date as 2027-10-30.");
            return 2;
        }
        var faults = new FaultList();
        var content = new GameContent(folder, faults);
        new RemoteValueCheck().Run(content, faults);
        Console.WriteLine(FormattableString.Invariant($"{day:dddd, d MMMM yyyy} at noon (UTC), for a player past the first weeks:"));
        var entries = typeof(ISchedule)
            .Assembly.GetTypes()
            .Where(type => type.IsClass && type.IsAssignableTo(typeof(ISchedule)))
            .SelectMany(type => ((ISchedule)Activator.CreateInstance(type)!).OpenAt(day.AddHours(12), content))
            .OrderBy(entry => entry.Name, StringComparer.Ordinal)
            .ToList();
        foreach (var (name, until, isNotice) in entries)
            Console.WriteLine(
                FormattableString.Invariant($"  {name, -30} {(isNotice ? "announced for" : "open until")} {until:ddd yyyy-MM-dd HH:mm}")
            );
        if (entries.Count == 0)
            Console.WriteLine("  nothing");
        foreach (var fault in faults.Faults)
            Console.Error.WriteLine(fault);
        return faults.Faults.Count == 0 ? 0 : 1;
    }
}
