using System.Diagnostics;
using System.Globalization;

namespace Zuvivi.Benchmarks;

/// <summary>Takes times, and prints them as a table with what was promised.</summary>
internal static class Measure
{
    public const string Missed = "MISSED";

    /// <summary>Median milliseconds of a call, once the compiler has done its best with it.</summary>
    public static double Median(int rounds, Action call) => Medians(rounds, call, static () => { }).First;

    /// <summary>The same for two calls in turn, so that both run under the same machine load.</summary>
    public static (double First, double Second) Medians(int rounds, Action first, Action second)
    {
        for (long start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start).TotalSeconds < 0.7; )
        {
            first();
            second();
        }
        double[] firsts = new double[rounds];
        double[] seconds = new double[rounds];
        for (int i = 0; i < rounds; i++)
        {
            firsts[i] = Time(first);
            seconds[i] = Time(second);
        }
        Array.Sort(firsts);
        Array.Sort(seconds);
        return (firsts[rounds / 2], seconds[rounds / 2]);
    }

    public static double Time(Action call)
    {
        long start = Stopwatch.GetTimestamp();
        call();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    /// <summary>Times a piece of work, prints its median as a line and what it allocated.</summary>
    /// <param name="between">Cleans up after each run, outside the time.</param>
    public static double Run(string what, Action work, double? promise = null, Action? between = null, int runs = 9)
    {
        work();
        between?.Invoke();
        var times = new double[runs];
        long allocated = 0;
        for (int i = 0; i < runs; i++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            times[i] = Time(work);
            allocated = GC.GetAllocatedBytesForCurrentThread() - before;
            between?.Invoke();
        }
        Array.Sort(times);
        Print($"{what}, ms ({allocated / 1024} KiB)", times[runs / 2], promise);
        return times[runs / 2];
    }

    /// <summary>Bytes that a call allocates on this thread, on average.</summary>
    public static double Allocated(int rounds, Action call)
    {
        for (int i = 0; i < 30; i++)
            call();
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < rounds; i++)
            call();
        return (GC.GetAllocatedBytesForCurrentThread() - before) / (double)rounds;
    }

    public static double MedianOf(IEnumerable<double> values) => values.Order().ToArray() is var sorted ? sorted[sorted.Length / 2] : 0;

    public static void Print(string what, double value, double? atMost = null) =>
        PrintRow(
            what,
            value,
            atMost is not { } limit ? ""
                : value <= limit ? $"<= {Text(limit)}"
                : $"<= {Text(limit)}  {Missed}"
        );

    /// <summary>Prints a promise with its verdict.</summary>
    public static bool Promise(string what, double value, double atMost)
    {
        PrintRow(what, value, $"<= {Text(atMost)}  {(value <= atMost ? "holds" : Missed)}");
        return value <= atMost;
    }

    private static void PrintRow(string what, double value, string promise) =>
        Console.WriteLine($"{what, -66}{Text(value), 10}  {promise}");

    private static string Text(double number) => number.ToString("0.###", CultureInfo.InvariantCulture);
}
