using System.Globalization;
using Zuvivi.Tests.Playing;

namespace Zuvivi.Benchmarks;

/// <summary>
/// Whether tricks pay: a player who clicks everything twice, declines questions, kills the program, sets the clock to and fro and plays
/// the cheapest level again earns hardly more than an honest one.
/// </summary>
internal static class GreedyHour
{
    private const int Rounds = 6;
    private const float SecondsInCamp = 5 * 60;
    private const double HoursAhead = 23;
    private const double MostTimes = 1.1;

    private static readonly (string What, Func<Month, double> Sum)[] earnings =
    [
        .. Ledger.Watched.Select(static currency =>
            (currency.ToString(), (Func<Month, double>)(month => month.Ledger.Sum(currency, true)))
        ),
        ("vouchers", static month => month.VouchersEarned),
    ];

    /// <param name="options">Any of seeds=5, days=4 (of honest play before the hour), start=2027-03-01 and verbose.</param>
    public static int Run(string[] options)
    {
        string? Option(string name) =>
            options.FirstOrDefault(option => option.StartsWith(name + "=", StringComparison.Ordinal))?[(name.Length + 1)..];
        int Number(string name, int usual) => Option(name) is { } text ? int.Parse(text, CultureInfo.InvariantCulture) : usual;

        var start = DateTime.Parse(
            Option("start") ?? "2027-03-01",
            CultureInfo.InvariantCulture,
            DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal
        );
        int days = Number("days", 4);
        var honest = new List<Month>();
        var greedy = new List<Month>();
        for (int seed = 1; seed <= Number("seeds", 5); seed++)
        {
            string folder = Directory.CreateTempSubdirectory("zuvivi").FullName;
            string camp = Path.Combine(folder, "camp");
            var before = new Month(Directory.CreateDirectory(camp).FullName, start, seed, static _ => { }) { IsThrifty = true };
            for (int day = 1; day <= days; day++)
                before.PlayDay(day);
            foreach (bool isGreedy in new[] { false, true })
            {
                string copy = Path.Combine(folder, isGreedy ? "greedy" : "honest");
                MonthPlay.Copy(camp, copy);
                var month = new Month(copy, start, seed, Console.WriteLine)
                {
                    IsThrifty = true,
                    IsResumed = true,
                    IsGreedy = isGreedy,
                    IsVerbose = options.Contains("verbose"),
                };
                Play(month, days + 1);
                (isGreedy ? greedy : honest).Add(month);
            }
            Directory.Delete(folder, recursive: true);
        }

        Console.WriteLine($"{"", -12}{"honest", 10}{"greedy", 10}");
        int misses = 0;
        foreach (var (what, sum) in earnings)
        {
            double earned = honest.Sum(sum);
            double taken = greedy.Sum(sum);
            bool holds = taken <= earned * MostTimes;
            misses += holds ? 0 : 1;
            Console.WriteLine($"{what, -12}{earned, 10:0}{taken, 10:0}  {(holds ? "holds" : "MISSED")}");
        }
        foreach (var month in honest.Zip(greedy).SelectMany(static pair => new[] { pair.First, pair.Second }))
            Console.WriteLine(
                $"{(month.IsGreedy ? "greedy" : "honest")} coins {month.Ledger.Describe(CurrencyID.Emblems, true)}; gems {month.Ledger.Describe(CurrencyID.Premium, true)}"
            );
        string[] faults =
        [
            .. honest.Concat(greedy).SelectMany(static month => month.Faults).Select(static fault => fault.Split('\n')[0]).Distinct(),
        ];
        foreach (string fault in faults)
            Console.WriteLine("FAULT " + fault);
        return misses + faults.Length;
    }

    // Both are there in the morning and almost a day later: the honest player waits for that, the greedy one has only the clock.
    private static void Play(Month month, int day)
    {
        for (int round = 0; round < Rounds; round++)
        {
            bool isLater = month.IsGreedy ? round % 2 == 1 : round >= Rounds / 2;
            month.PlayRound(day, 8 + round / (double)Rounds + (isLater ? HoursAhead : 0), isKilled: month.IsGreedy, static player =>
                player.Earn(SecondsInCamp)
            );
        }
    }
}
