using System.Globalization;
using Zuvivi.Tests.Playing;
using static Zuvivi.Tests.Playing.SensiblePlayer;

namespace Zuvivi.Benchmarks;

/// <summary>
/// Plays the levels many times over: each run must win, each star be reached, and nobody wait long for a useful move.
/// A twin must be won within its first time in nine runs of ten. Three stars must come with the best stamp, and one star hardly ever.
/// </summary>
internal static class LevelPlay
{
    private const float LongestWaitAllowed = 15;

    // One such win in so many may bring it all the same: on some islands haste makes as many points as care.
    private const int WinsForStamp = 8;

    /// <param name="args">The number of runs in each style, 20 by default; then perhaps styles, level ids and "diary".</param>
    [Benchmark("play-levels")]
    public static int Run(string[] args)
    {
        int runs = args.Length > 0 ? int.Parse(args[0], CultureInfo.InvariantCulture) : 20;
        int faults = 0;
        var errors = new HashSet<string>(StringComparer.Ordinal);
        var fewStars = new List<LevelResult>();
        var styles = Enum.GetValues<Style>().Where(style => args.Contains(style.ToString())).ToArray() is { Length: > 0 } chosen
            ? chosen
            : Enum.GetValues<Style>();
        foreach (
            string level in args.Where(static arg => arg.StartsWith("Level_", StringComparison.Ordinal)).ToArray() is { Length: > 0 } named
                ? named
                : AllLevels()
        )
        {
            var wins = new List<LevelResult>();
            bool isTwin = level.EndsWith("_Challenge", StringComparison.Ordinal);
            foreach (var style in styles)
            {
                var results = Enumerable
                    .Range(1, runs)
                    .Select(seed => Play(level, style, seed, Ability.None, args.Contains("diary"), errors))
                    .ToArray();
                int[] stars = [.. results[0].Stars.Select((_, i) => results.Count(result => result.Stars[i]))];
                int won = results.Count(static result => result.IsWon);
                int slow = results.Count(static result => result.LongestWait > LongestWaitAllowed);
                bool fails =
                    (isTwin ? style != Style.Careless && won * 10 < runs * 9 : won < runs)
                    || style == Style.Thorough && stars.Contains(0)
                    || style != Style.Careless && slow > 0;
                faults += fails ? 1 : 0;
                wins.AddRange(results.Where(static result => result.IsWon));
                Console.WriteLine(
                    $"{level} {style, -8} won {won}/{runs}  seconds {Spread(static r => r.Seconds)}  moves {Spread(static r => r.Moves)}  "
                        + $"wait {Spread(static r => r.LongestWait)} ({slow} too long)  points {Spread(static r => r.Points)}  stars {string.Join('/', stars)}{(fails ? "  FAILS" : "")}"
                );

                string Spread(Func<LevelResult, float> measure) =>
                    results.Select(measure).Order().ToArray() is var values
                        ? FormattableString.Invariant($"{values[0]:0}..{values[runs / 2]:0}..{values[^1]:0}")
                        : "";
            }
            faults += isTwin ? 0 : CheckStamps(level, wins);
            fewStars.AddRange(wins.Where(result => !isTwin && result.Stars.Count(static star => star) < 2));
        }
        int stamped = fewStars.Count(static result => result.HasBestStamp);
        faults += stamped * WinsForStamp > fewStars.Count ? 1 : 0;
        Console.WriteLine($"{stamped} of {fewStars.Count} wins with one star or none brought the best stamp");
        foreach (string error in errors)
            Console.WriteLine(error);
        return faults + errors.Count;
    }

    /// <summary>
    /// Says how many points came with how many stars, from which the score columns follow, and how often they brought the best stamp. People merge
    /// less: with three stars they had 70 to 85 % of the least points here, so the stamp should begin below that where one star brings fewer.
    /// </summary>
    private static int CheckStamps(string level, List<LevelResult> wins)
    {
        var byStars = wins.ToLookup(static result => result.Stars.Count(static star => star));
        bool fails = byStars[3].Any(static result => !result.HasBestStamp);
        Console.WriteLine(
            $"{level} best stamp from {wins.FirstOrDefault()?.BestStamp} points: {string.Join(", ", byStars.OrderBy(static group => group.Key).Select(static group =>
            $"{group.Count(static result => result.HasBestStamp)}/{group.Count()} with {group.Key} stars and {group.Min(static result => result.Points)} to {group.Max(static result => result.Points)} points"))}{(fails ? "  FAILS" : "")}"
        );
        return fails ? 1 : 0;
    }

    public static string[] AllLevels()
    {
        using var host = Start(1);
        return
        [
            .. LevelDataManager
                .LevelIndexInfoDict.OrderBy(static entry => entry.Key)
                .SelectMany(static entry => entry.Value)
                .OfType<string>()
                .Where(static id => id.Length > 0),
        ];
    }

    private static HeadlessHost Start(int seed)
    {
        var host = new HeadlessHost(seed, new ManualClock());
        AppLoader.StartGame();
        if (!host.FramesUntil(static () => Game.GameState == GameStateID.InLevel))
            throw new InvalidOperationException("The game never got to its camp.");
        return host;
    }

    public static LevelResult Play(string level, Style style, int seed, Ability lacking, bool printsDiary, HashSet<string>? errors = null)
    {
        using var host = Start(seed);
        var player = new SensiblePlayer { Lacks = lacking };
        player.Enter(level);
        var played = Game.CurrentLevel!;
        var result = player.PlayLevel(style, seed);
        if (LevelDataManager.LevelData[level] is { IsChallenge: true } twin && result.Seconds > twin.TimeTarget_Good)
            result = result with { IsWon = false };
        // The ladder's levels end without stars and stamps.
        if (result.IsWon && lacking == Ability.None && !level.StartsWith("Level_Active", StringComparison.Ordinal))
        {
            player.WaitForWinScreen(played);
            result = result with
            {
                Points = played.Points,
                Stars = [.. GoalManager.StarGoals!.Select(static goal => goal.isFull)],
                BestStamp = played.Data!.ScoreTarget_Epic,
            };
        }
        if (printsDiary || !result.IsWon && lacking == Ability.None)
            player.Diary.ForEach(Console.WriteLine);
        errors?.UnionWith(Session.Log.UnexpectedErrors.Select(error => $"ERROR in {level}: {error}"));
        return result;
    }
}
