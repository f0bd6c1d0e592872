using System.Diagnostics;
using System.Globalization;
using Zuvivi.Tests.Playing;

namespace Zuvivi.Benchmarks;

/// <summary>An hour of play from a new save, as a diary: to hold the pace of the camp against its plan.</summary>
internal static class CampPlay
{
    /// <param name="args">
    /// Minutes of play, 60 by default, and the seeds. With "keep" and a folder before them the save stays there, to be
    /// gone on with in the window. Or "month" and the options of <see cref="MonthPlay"/>, or "greedy" and those of <see cref="GreedyHour"/>, or "two-computers".
    /// </param>
    [Benchmark("play")]
    public static int Run(string[] args)
    {
        if (args is ["month", .. var options])
            return MonthPlay.Run(options);
        if (args is ["greedy", .. var tricks])
            return GreedyHour.Run(tricks);
        if (args is ["two-computers"])
            return MovingGarden.Run();
        if (args is ["keep", var folder, .. var rest])
            return Play(Number(rest[1]), Number(rest[0]), folder) ? 0 : 1;
        int minutes = args.Length > 0 ? Number(args[0]) : 60;
        var seeds = args.Length > 1 ? args[1..].Select(Number) : [1, 2, 3];
        return seeds.Count(seed => !Play(seed, minutes));

        static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
    }

    private static bool Play(int seed, int minutes, string? folder = null)
    {
        // What stays ends now, so that it goes on in the window where it was left.
        var clock = folder is null ? new ManualClock() : new ManualClock(new Clock().UtcNow.AddMinutes(-minutes));
        using var host = new HeadlessHost(seed, clock, folder);
        var time = Stopwatch.StartNew();
        AppLoader.StartGame();
        if (!host.FramesUntil(static () => Game.GameState == GameStateID.InLevel))
            throw new InvalidOperationException("The game never got to its level.");
        var player = new SensiblePlayer { GoesOut = true };
        player.Play(minutes * 60);
        World.Current.TellQuit();
        Console.WriteLine($"Seed {seed}, {minutes} minutes in {time.Elapsed.TotalSeconds:0} s");
        foreach (string line in player.Diary)
            Console.WriteLine(line);
        foreach (var errors in Session.Log.UnexpectedErrors.GroupBy(static text => text))
            Console.WriteLine($"ERROR {errors.Count()} times: {errors.Key}");
        Console.WriteLine(
            "Opened: "
                + string.Join(", ", player.Opened.Select(static area => FormattableString.Invariant($"{area.Key} {area.Value / 60:0.0}")))
        );
        return player.Opened.ContainsKey(FogGroupID.G) && !Session.Log.UnexpectedErrors.Any();
    }
}
