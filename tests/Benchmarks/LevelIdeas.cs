using System.Globalization;
using static Zuvivi.Tests.Playing.SensiblePlayer;

namespace Zuvivi.Benchmarks;

/// <summary>
/// Plays each level without its idea, which must fail: once for each ability that the idea consists of. Then compares the
/// styles where a level asks for a choice, or presses whoever plays on carelessly.
/// </summary>
internal static class LevelIdeas
{
    private const float TimesSlower = 2;
    private const float TimesSlowerWithoutChoice = 4 / 3f;

    private enum Need
    {
        /// <summary>Nobody wins without the ability.</summary>
        Barred,

        /// <summary>Without the ability the level takes twice as long, or a star is had in less than a quarter as many games.</summary>
        Worse,

        /// <summary>The player has to choose: merging at random takes a third longer than going straight for the guardian.</summary>
        Choice,

        /// <summary>Grumblers, or a twin's clock, cost the careless player a star in half of the games, and never the level. The thorough one loses none.</summary>
        Pressure,
    }

    // Elves break a den beside them unasked, so that is only a matter of pace.
    private static readonly (string Level, Need Need, Ability[] Idea)[] ideas =
    [
        ("Level_2_1", Need.Barred, [Ability.CompleteSleepingPairs]),
        ("Level_2_1", Need.Choice, []),
        ("Level_2_2", Need.Worse, [Ability.BreakStumps]),
        ("Level_2_3", Need.Worse, [Ability.LightLamps]),
        ("Level_2_4", Need.Worse, [Ability.TakeFromWind]),
        ("Level_2_5", Need.Barred, [Ability.MergeMushrooms]),
        ("Level_2_5", Need.Choice, []),
        ("Level_2_6", Need.Barred, [Ability.CompleteSleepingPairs]),
        ("Level_2_6", Need.Worse, [Ability.BreakStumps]),
        ("Level_2_6", Need.Choice, []),
        ("Level_3_1", Need.Barred, [Ability.UseKeys]),
        ("Level_3_2", Need.Barred, [Ability.UseKeys]),
        // Late mushrooms from the wind can fall beside a bed, and make five by chance.
        ("Level_3_3", Need.Worse, [Ability.MergeFives]),
        ("Level_3_4", Need.Barred, [Ability.CompleteSleepingPairs]),
        ("Level_3_5", Need.Barred, [Ability.GatherFromFruitTrees, Ability.UseKeys]),
        ("Level_3_6", Need.Barred, [Ability.CompleteSleepingPairs]),
        ("Level_3_7", Need.Barred, [Ability.MergeElves]),
        ("Level_3_8", Need.Barred, [Ability.OpenNests]),
        ("Level_3_9", Need.Barred, [Ability.UseSoulEggs]),
        ("Level_3_10", Need.Barred, [Ability.UseKeys]),
        ("Level_4_1", Need.Worse, [Ability.BeatGrumblers]),
        ("Level_4_1", Need.Worse, [Ability.UseKeys]),
        ("Level_4_2", Need.Barred, [Ability.BreakDens]),
        ("Level_4_2", Need.Worse, [Ability.AttackDens]),
        ("Level_4_2", Need.Pressure, []),
        ("Level_4_3", Need.Barred, [Ability.ClickLanterns]),
        ("Level_4_4", Need.Barred, [Ability.GatherFromBushes]),
        ("Level_4_4_Challenge", Need.Pressure, []),
        ("Level_4_5", Need.Worse, [Ability.MergeFlowers, Ability.UseKeys]),
        ("Level_4_5", Need.Pressure, []),
        ("Level_4_6", Need.Barred, [Ability.BreakStumps, Ability.UseKeys]),
        ("Level_4_7", Need.Barred, [Ability.OpenNests]),
        ("Level_4_7", Need.Worse, [Ability.MergeFives]),
        ("Level_4_7", Need.Choice, []),
        ("Level_4_8", Need.Barred, [Ability.CompleteSleepingPairs]),
        ("Level_4_9", Need.Barred, [Ability.BreakDens, Ability.CompleteSleepingPairs, Ability.UseKeys]),
        ("Level_4_9", Need.Worse, [Ability.AttackDens]),
        ("Level_4_9", Need.Choice, []),
        ("Level_4_10", Need.Barred, [Ability.BreakDens, Ability.MergeElves, Ability.UseKeys]),
        ("Level_5_1", Need.Barred, [Ability.TakeFromWind]),
        ("Level_5_2", Need.Barred, [Ability.CompleteSleepingPairs]),
        ("Level_5_3", Need.Barred, [Ability.OpenBubbles]),
        ("Level_5_4", Need.Barred, [Ability.CompleteSleepingPairs, Ability.MergeFlowers]),
        ("Level_5_5", Need.Barred, [Ability.BreakDens, Ability.UseKeys]),
        ("Level_5_6", Need.Barred, [Ability.OpenChests, Ability.UseKeys]),
        ("Level_5_7", Need.Barred, [Ability.GatherFromBushes, Ability.UseKeys]),
        ("Level_5_8", Need.Barred, [Ability.CompleteSleepingPairs]),
        ("Level_5_8_Challenge", Need.Pressure, []),
        ("Level_5_9", Need.Barred, [Ability.TakeFromWind]),
        ("Level_5_10", Need.Barred, [Ability.BreakDens, Ability.TakeFromWind, Ability.UseKeys]),
        ("Level_5_10", Need.Pressure, []),
        ("Level_6_1", Need.Worse, [Ability.GatherFromStones, Ability.MergeBricks]),
        ("Level_6_2", Need.Barred, [Ability.MergeFlowers]),
        ("Level_6_3", Need.Barred, [Ability.BreakDens]),
        ("Level_6_4", Need.Barred, [Ability.MergeOnDeadLand, Ability.UseKeys]),
        ("Level_6_5", Need.Worse, [Ability.MergeCoins]),
        ("Level_6_5", Need.Choice, []),
        ("Level_6_6", Need.Worse, [Ability.BreakDens]),
        ("Level_6_6", Need.Choice, []),
        ("Level_6_7", Need.Barred, [Ability.MergeMushrooms]),
        ("Level_6_7", Need.Worse, [Ability.MergeFives]),
        ("Level_6_7", Need.Choice, []),
        ("Level_6_8", Need.Barred, [Ability.CompleteSleepingPairs]),
        ("Level_6_8", Need.Choice, []),
        ("Level_6_8_Challenge", Need.Pressure, []),
        ("Level_6_9", Need.Barred, [Ability.UseKeys]),
        ("Level_6_10", Need.Barred, [Ability.MergeElves]),
        ("Level_6_10", Need.Pressure, []),
        ("Level_7_1", Need.Worse, [Ability.GatherFromElderTrees]),
        ("Level_7_2", Need.Barred, [Ability.BreakStumps, Ability.CompleteSleepingPairs]),
        ("Level_7_3", Need.Barred, [Ability.OpenMysteryEggs]),
        ("Level_7_4", Need.Barred, [Ability.CompleteSleepingPairs]),
        // Whoever has switched chain reactions off can still win, piece by piece.
        ("Level_7_4", Need.Worse, [Ability.ChainReactions]),
        ("Level_7_5", Need.Worse, [Ability.BreakDens]),
        ("Level_7_5", Need.Choice, []),
        ("Level_7_5", Need.Pressure, []),
        ("Level_7_6", Need.Barred, [Ability.GatherFromFruitTrees, Ability.UseKeys]),
        ("Level_7_7", Need.Worse, [Ability.MergeLanterns]),
        ("Level_7_8", Need.Barred, [Ability.CompleteSleepingPairs, Ability.UseKeys]),
        ("Level_7_9", Need.Barred, [Ability.BreakDens]),
        ("Level_7_10", Need.Barred, [Ability.BreakDens, Ability.CompleteSleepingPairs, Ability.TakeFromWind, Ability.UseKeys]),
        ("Level_7_10", Need.Pressure, []),
    ];

    /// <param name="args">The number of runs in each style, 2 by default; then perhaps level ids, needs and "diary".</param>
    [Benchmark("level-ideas")]
    public static int Run(string[] args)
    {
        int runs = args.Length > 0 ? int.Parse(args[0], CultureInfo.InvariantCulture) : 2;
        int faults = 0;
        string[] needs = Enum.GetNames<Need>();
        foreach (
            var (level, need, idea) in ideas.Where(row =>
                (args.Contains(row.Level) || !args.Any(IsLevel)) && (args.Contains(row.Need.ToString()) || !args.Intersect(needs).Any())
            )
        )
        {
            if (need is Need.Choice or Need.Pressure)
            {
                faults += need == Need.Choice ? CompareTimes() : CompareStars();
                continue;
            }
            var usual = need == Need.Worse ? PlayAll(Ability.None) : [];
            foreach (var lacking in idea)
            {
                var results = PlayAll(lacking);
                int won = results.Count(static result => result.IsWon);
                bool isNeeded =
                    won == 0
                    || need == Need.Worse
                        && (
                            Median(results) >= TimesSlower * Median(usual)
                            || Stars(usual).Zip(Stars(results)).Any(static star => star.First > 4 * star.Second)
                        );
                faults += isNeeded ? 0 : 1;
                Console.WriteLine(
                    $"{level, -10} {need, -6} without {lacking, -22} won {won}/{results.Length}"
                        + (
                            won == 0
                                ? ""
                                : FormattableString.Invariant(
                                    $" in {Median(results):0} s{(need == Need.Worse ? $" instead of {Median(usual):0}" : "")}, stars {string.Join('/', Stars(results))}{(need == Need.Worse ? $" instead of {string.Join('/', Stars(usual))}" : "")}"
                                )
                        )
                        + (isNeeded ? "" : "  DOES WITHOUT ITS IDEA")
                );
            }

            LevelResult[] PlayAll(Ability lacking) => [.. Enum.GetValues<Style>().SelectMany(style => PlayIn(style, lacking))];

            LevelResult[] PlayIn(Style style, Ability lacking = Ability.None) =>
                [.. Enumerable.Range(1, runs).Select(seed => LevelPlay.Play(level, style, seed, lacking, args.Contains("diary")))];

            int CompareTimes()
            {
                float hasty = Median(PlayIn(Style.Hasty));
                float careless = Median(PlayIn(Style.Careless));
                bool holds = careless >= hasty * TimesSlowerWithoutChoice;
                Console.WriteLine(
                    FormattableString.Invariant(
                        $"{level, -10} {need, -8} careless {careless:0} s, hasty {hasty:0} s{(holds ? "" : "  ASKS FOR NO CHOICE")}"
                    )
                );
                return holds ? 0 : 1;
            }

            int CompareStars()
            {
                LevelResult[] careless = PlayIn(Style.Careless);
                LevelResult[] thorough = PlayIn(Style.Thorough);
                int lost = careless.Count(LosesStar);
                int lostByThorough = thorough.Count(LosesStar);
                int stuck = careless.Count(static result => result.Seconds >= MostSeconds && result.Stars.Length > 0);
                bool holds = lost * 2 >= runs && lostByThorough == 0 && stuck == 0;
                Console.WriteLine(
                    $"{level, -10} {need, -8} a star is lost by the careless in {lost}/{runs}, by the thorough in {lostByThorough}; stuck {stuck}; "
                        + $"stars {string.Join('/', careless[0].Stars.Select((_, i) => careless.Count(result => result.Stars[i])))}{(holds ? "" : "  DOESN'T PRESS")}"
                );
                return holds ? 0 : 1;
            }
        }
        foreach (
            string missing in LevelPlay
                .AllLevels()
                .SkipWhile(static id => id != ideas[0].Level)
                .Where(static id => !id.EndsWith("_Challenge", StringComparison.Ordinal))
                .Except(ideas.Select(static row => row.Level))
        )
        {
            faults++;
            Console.WriteLine($"{missing} has no idea in the table.");
        }
        return faults;

        // A twin has no stars: its first time is the prize.
        static bool LosesStar(LevelResult result) => !result.IsWon || result.Stars.Contains(false);

        static bool IsLevel(string arg) => arg.StartsWith("Level_", StringComparison.Ordinal);

        static float Median(LevelResult[] results) => results.Select(static result => result.Seconds).Order().ElementAt(results.Length / 2);

        static IEnumerable<int> Stars(LevelResult[] results) =>
            Enumerable.Range(0, 3).Select(star => results.Count(result => result.IsWon && result.Stars[star]));
    }
}
