using System.Diagnostics;
using System.Globalization;
using Zuvivi.Tests.Playing;

namespace Zuvivi.Benchmarks;

/// <summary>
/// Plays the live events without gems, and compares the minutes to their steps with the aims: the median run must meet them,
/// and no run may miss them by far, wait long for a move or get stuck.
/// </summary>
internal static class LiveEventPlay
{
    private const float LongestWaitAllowed = 45;

    /// <summary>By which part of an aim a single run may miss it.</summary>
    private const float FarOutside = 0.2f;

    private const int SeedsByDefault = 8;
    private const int MinutesOfPlay = 140;
    private const int MinutesOfHalloween = 220;

    private static readonly string[] all =
    [
        "Bees",
        "Otters",
        "Moles",
        "Hens",
        "Mirror",
        "Fair",
        "Kites",
        "Tea",
        "Halloween",
        "Clover",
        "Picnic",
        "Lanterns",
    ];

    /// <summary>The minutes within which a play reaches what <see cref="SensiblePlayer.EventResult.Reached"/> names so.</summary>
    private sealed record Aim(string Milestone, int From, int To);

    /// <param name="args">
    /// Names of events, seeds (1 to 8 by default) and perhaps "details", which prints the minutes to each step, area, goal
    /// and point level, or "diary". With "keep FOLDER MINUTES NAME" the save stays there, to be gone on with by the tester's
    /// command "event NAME".
    /// </param>
    [Benchmark("play-events")]
    public static int Run(string[] args)
    {
        if (args is ["keep", var folder, var minutes, var kept])
            return Play(kept, 1, Number(minutes), args, folder).Holds ? 0 : 1;
        var names = args.Intersect(all).ToArray() is { Length: > 0 } named ? named : all;
        int[] seeds = args.Where(static arg => char.IsDigit(arg[0])).Select(Number).ToArray() is { Length: > 0 } given
            ? given
            : [.. Enumerable.Range(1, SeedsByDefault)];
        return names.Sum(name =>
        {
            var runs = seeds.Select(seed => Play(name, seed, name == "Halloween" ? MinutesOfHalloween : MinutesOfPlay, args)).ToList();
            return runs.Count(static run => !run.Holds)
                + AimsOf(name).Count(aim => !Holds(name, aim, runs.ConvertAll(static run => run.Result)));
        });

        static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
    }

    private static List<Aim> AimsOf(string name)
    {
        if (name == "Halloween")
            return [new("step 30", 120, 180)];
        // New players' events have half the areas and ask for half the score, so they may end early.
        bool isShort = name is "Clover" or "Picnic" or "Lanterns";
        List<Aim> aims =
        [
            new("step 5", 0, 20),
            new("step 8", 0, 45),
            new("step 10", isShort ? 0 : 55, 70),
            new("step 12", isShort ? 0 : 85, 115),
            new("map done", 0, 90),
        ];
        if (name is "Otters" or "Kites" or "Hens" or "Fair")
            aims.Add(new("level 10", 60, 90));
        return aims;
    }

    private static bool Holds(string name, Aim aim, List<SensiblePlayer.EventResult> results)
    {
        var minutes = results.ConvertAll(result =>
            result.Reached.TryGetValue(aim.Milestone, out float seconds) ? seconds / 60 : float.PositiveInfinity
        );
        minutes.Sort();
        float median = (minutes[(minutes.Count - 1) / 2] + minutes[minutes.Count / 2]) / 2;
        string fault =
            median < aim.From || median > aim.To ? "  FAILS"
            : minutes[0] < aim.From * (1 - FarOutside) || minutes[^1] > aim.To * (1 + FarOutside) ? "  FAILS in a run"
            : "";
        Console.WriteLine(
            string.Create(
                CultureInfo.InvariantCulture,
                $"{name, -10}{aim.Milestone, -9} aim {aim.From, 3} to {aim.To, 3} minutes, median {median, 3:0}, runs {string.Join(' ', minutes.Select(static value => value.ToString("0", CultureInfo.InvariantCulture)))}{fault}"
            )
        );
        return fault.Length == 0;
    }

    private static (SensiblePlayer.EventResult Result, bool Holds) Play(
        string name,
        int seed,
        int minutes,
        string[] args,
        string? folder = null
    )
    {
        var time = Stopwatch.StartNew();
        using var host = new HeadlessHost(
            seed,
            folder is null ? new ManualClock() : new ManualClock(new Clock().UtcNow.AddMinutes(-minutes - 1)),
            folder
        );
        AppLoader.StartGame();
        var entering = new CommandScript($"finish 4; open D; wait 2; close; event {name}; wait 2", Console.WriteLine);
        host.FramesUntil(static () => Game.GameState == GameStateID.InLevel);
        entering.Start();
        if (!host.FramesUntil(() => entering.IsDone) || !KXEventManager.IsInEvent())
            throw new InvalidOperationException($"The game never got to {name}: {entering.Failure}");
        var player = new SensiblePlayer();
        var result = player.PlayEvent(minutes * 60);
        World.Current.TellQuit();

        bool holds =
            (result.IsDone || folder is not null) && result.LongestWait <= LongestWaitAllowed && !Session.Log.UnexpectedErrors.Any();
        Console.WriteLine(
            string.Create(
                CultureInfo.InvariantCulture,
                $"{name}, seed {seed}: {(result.IsDone ? "done" : "not done")} after {player.Seconds / 60:0} minutes, {result.Moves} moves, longest wait {result.LongestWait:0} s ({time.Elapsed.TotalSeconds:0} s){(holds ? "" : "  FAILS")}"
            )
        );
        bool printsDiary = args.Contains("diary");
        if (printsDiary || args.Contains("details"))
        {
            foreach (
                var kind in result
                    .Reached.GroupBy(static entry => entry.Key.Split(' ')[0])
                    .OrderByDescending(static kind => kind.Key, StringComparer.Ordinal)
            )
                Console.WriteLine(
                    $"  {kind.Key, -6}"
                        + string.Join(
                            "  ",
                            kind.Select(static entry =>
                                string.Create(CultureInfo.InvariantCulture, $"{entry.Key.Split(' ')[1]}:{entry.Value / 60:0}")
                            )
                        )
                );
        }
        if (printsDiary)
            player.Diary.ForEach(Console.WriteLine);
        foreach (var errors in Session.Log.UnexpectedErrors.GroupBy(static text => text))
            Console.WriteLine($"ERROR {errors.Count()} times: {errors.Key}");
        return (result, holds);
    }
}
