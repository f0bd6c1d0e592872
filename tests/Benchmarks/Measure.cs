using System.Diagnostics;

namespace Zuvivi.Benchmarks;

/// <summary>Times a piece of work and prints it as a line of the table.</summary>
internal static class Measure
{
    /// <summary>The median of some runs, after one that warms up.</summary>
    public static double Run(string what, Action work, double promise = 0, Action? between = null, int runs = 9)
    {
        work();
        between?.Invoke();
        var times = new double[runs];
        long allocated = 0;
        for (int i = 0; i < runs; i++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread(), start = Stopwatch.GetTimestamp();
            work();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            allocated = GC.GetAllocatedBytesForCurrentThread() - before;
            between?.Invoke();
        }
        Array.Sort(times);
        double median = times[runs / 2];
        string verdict = promise == 0 ? "" : median <= promise ? $"(promised {promise:0.##})" : $"TOO SLOW, promised {promise:0.##}";
        Console.WriteLine($"{what,-62} {median,9:0.000} ms {allocated / 1024,8} KiB  {verdict}");
        return median;
    }
}
