using System.Globalization;
using Zuvivi.Tests.Playing;

namespace Zuvivi.Benchmarks;

/// <summary>Random input, restarts and jumps of the clock on copies of a save: which faults come up, and which panels were reached.</summary>
internal static class RandomInput
{
    /// <param name="args">
    /// The save's folder, the seeds, and any of actions=2000 (for each seed), start=2027-03-08 (by default now),
    /// run="open Z" (tester's commands that come first), keep=FOLDER (each seed's save stays there) and verbose.
    /// </param>
    [Benchmark("random-input")]
    public static int Run(string[] args)
    {
        if (args.Length == 0 || !Directory.Exists(args[0]))
        {
            Console.Error.WriteLine(
                "Use it so: random-input FOLDER 1 2 3 [actions=2000] [start=2027-03-08] [run=COMMANDS] [keep=FOLDER] [verbose]"
            );
            return 2;
        }
        string? Option(string name) =>
            args.FirstOrDefault(option => option.StartsWith(name + "=", StringComparison.Ordinal))?[(name.Length + 1)..];

        var start = Option("start") is { } date
            ? DateTime.Parse(date, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal)
            : new Clock().UtcNow;
        HashSet<Type> reached = [];
        HashSet<string> faults = [];
        HashSet<string> warnings = [];
        foreach (int seed in args[1..].Where(static word => word.All(char.IsAsciiDigit)).DefaultIfEmpty("1").Select(Number))
        {
            var copy = Option("keep") is { } keep
                ? Directory.CreateDirectory(Path.Combine(keep, $"seed{seed}"))
                : Directory.CreateTempSubdirectory("zuvivi");
            foreach (var file in new DirectoryInfo(args[0]).GetFiles())
                file.CopyTo(Path.Combine(copy.FullName, file.Name), overwrite: true);
            using (
                var player = new RandomPlayer(copy.FullName, seed, start) { Trace = args.Contains("verbose") ? Console.WriteLine : null }
            )
            {
                if (Option("run") is { } commands)
                    player.Run(commands);
                player.Play(Number(Option("actions") ?? "2000"));
                Console.WriteLine($"Seed {seed}: {player.Actions} actions, {player.Panels.Count} panels, {player.Faults.Count} faults");
                foreach (var (fault, actions) in player.Faults.Where(fault => faults.Add(fault.Key)))
                    Console.WriteLine($"FAULT with seed {seed}: {fault}\n{string.Join('\n', actions)}");
                foreach (string warning in player.Warnings.Where(warnings.Add))
                    Console.WriteLine($"Warning with seed {seed}: {warning}");
                reached.UnionWith(player.Panels);
            }
            if (Option("keep") is null)
                copy.Delete(recursive: true);
        }
        var all = typeof(PopupUIBase).Assembly.GetTypes().Where(static type => type.IsSubclassOf(typeof(PopupUIBase)) && !type.IsAbstract);
        Console.WriteLine("Reached: " + Names(reached));
        Console.WriteLine("Never reached: " + Names(all.Except(reached)));
        return faults.Count == 0 ? 0 : 1;
    }

    private static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);

    private static string Names(IEnumerable<Type> panels) =>
        string.Join(", ", panels.Select(static type => type.Name).Order(StringComparer.Ordinal));
}
