using System.Globalization;
using Zuvivi.Tests.Playing;

namespace Zuvivi.Benchmarks;

/// <summary>An hour of play from a new save: which analytics events it sends, and that none names the player.</summary>
internal static class EventPlay
{
    /// <param name="args">Minutes of play, 60 by default.</param>
    [Benchmark("events")]
    public static int Run(string[] args)
    {
        var folder = Directory.CreateTempSubdirectory("zuvivi");
        var (lines, faults) = PlayedEvents.Play(folder.FullName, args.Length > 0 ? int.Parse(args[0], CultureInfo.InvariantCulture) : 60);
        folder.Delete(recursive: true);
        foreach (
            var (name, count) in lines
                .Select(line => line.Split(' '))
                .Where(words => words[0] == "event")
                .CountBy(words => words[1])
                .OrderByDescending(sent => sent.Value)
        )
            Console.WriteLine($"{count, 6} {name}");
        foreach (string fault in faults)
            Console.WriteLine("ERROR " + fault);
        return faults.Count == 0 ? 0 : 1;
    }
}
