using System.Diagnostics;
using System.Globalization;
using Zuvivi.Tests.Playing;

namespace Zuvivi.Benchmarks;

/// <summary>Plays the live events without gems: each must be finished in its time, and nobody wait long for a move.</summary>
internal static class LiveEventPlay
{
    private const float LongestWaitAllowed = 45;
    private const int MinutesAllowed = 115, MinutesAllowedAtHalloween = 180;

    private static readonly string[] all = ["Bees", "Otters", "Moles", "Hens", "Mirror", "Fair", "Kites", "Tea", "Halloween", "Clover", "Picnic"];

    /// <param name="args">
    /// Names of events, seeds (1 and 2 by default) and perhaps "diary". With "keep FOLDER MINUTES NAME" the save stays
    /// there, to be gone on with by the tester's command "event NAME".
    /// </param>
    [Benchmark("play-events")]
    public static int Run(string[] args)
    {
        if (args is ["keep", var folder, var minutes, var kept])
            return Play(kept, 1, Number(minutes), printsDiary: false, folder) ? 0 : 1;
        var names = args.Intersect(all).ToArray() is { Length: > 0 } named ? named : all;
        var seeds = args.Where(static arg => char.IsDigit(arg[0])).Select(Number).ToArray() is { Length: > 0 } given ? given : [1, 2];
        return names.Sum(name => seeds.Count(seed => !Play(name, seed, name == "Halloween" ? MinutesAllowedAtHalloween : MinutesAllowed, args.Contains("diary"))));

        static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
    }

    private static bool Play(string name, int seed, int minutes, bool printsDiary, string? folder = null)
    {
        var time = Stopwatch.StartNew();
        using var host = new HeadlessHost(seed, folder is null ? new ManualClock() : new ManualClock(new Clock().UtcNow.AddMinutes(-minutes - 1)), folder);
        AppLoader.StartGame();
        var entering = new CommandScript($"finish 4; open D; wait 2; close; event {name}; wait 2", Console.WriteLine);
        host.FramesUntil(static () => Game.GameState == GameStateID.InLevel);
        entering.Start();
        if (!host.FramesUntil(() => entering.IsDone) || !KXEventManager.IsInEvent())
            throw new InvalidOperationException($"The game never got to {name}: {entering.Failure}");
        var player = new SensiblePlayer();
        var result = player.PlayEvent(minutes * 60);
        World.Current.TellQuit();

        bool holds = (result.IsDone || folder is not null) && result.LongestWait <= LongestWaitAllowed && !Session.Log.UnexpectedErrors.Any();
        Console.WriteLine(FormattableString.Invariant(
            $"{name}, seed {seed}: {(result.IsDone ? "done" : "not done")} after {player.Seconds / 60:0} minutes, {result.Moves} moves, longest wait {result.LongestWait:0} s ({time.Elapsed.TotalSeconds:0} s){(holds ? "" : "  FAILS")}"));
        foreach (var kind in result.Reached.GroupBy(static entry => entry.Key.Split(' ')[0]).OrderByDescending(static kind => kind.Key, StringComparer.Ordinal))
            Console.WriteLine($"  {kind.Key,-6}" + string.Join("  ", kind.Select(static entry => FormattableString.Invariant($"{entry.Key.Split(' ')[1]}:{entry.Value / 60:0}"))));
        if (printsDiary)
            player.Diary.ForEach(Console.WriteLine);
        foreach (var errors in Session.Log.UnexpectedErrors.GroupBy(static text => text))
            Console.WriteLine($"ERROR {errors.Count()} times: {errors.Key}");
        return holds;
    }
}
