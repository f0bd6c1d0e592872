using System.Globalization;
using Zuvivi.Tests.Playing;

namespace Zuvivi.Benchmarks;

/// <summary>Plays a live event without gems, and prints when each step, area and goal was reached.</summary>
internal static class LiveEventPlay
{
    /// <param name="args">The event's name; then minutes of play, 90 by default.</param>
    [Benchmark("play-event")]
    public static int Run(string[] args)
    {
        using var host = new HeadlessHost(1, new ManualClock());
        AppLoader.StartGame();
        host.FramesUntil(static () => Game.GameState == GameStateID.InLevel);
        var script = new CommandScript($"lessons end; event {args[0]}", Console.WriteLine);
        script.Start();
        if (!host.FramesUntil(() => script.IsDone) || script.Failure is not null)
            throw new InvalidOperationException($"The event can't be entered: {script.Failure}");
        var player = new SensiblePlayer();
        float longestWait = player.PlayEvent(60 * (args.Length > 1 ? int.Parse(args[1], CultureInfo.InvariantCulture) : 90));
        foreach (string line in player.Diary.Append($"longest wait {longestWait:0} s").Concat(Session.Log.UnexpectedErrors.Distinct().Select(static error => $"ERROR {error}")))
            Console.WriteLine(line);
        return Session.Log.UnexpectedErrors.Count();
    }
}
