using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Zuvivi.Benchmarks;

/// <summary>CPU time of the calling thread, which other processes don't inflate. Outside Linux it is wall-clock time.</summary>
internal static class ThreadClock
{
    private const int ThreadCpuClock = 3;

    public static double Milliseconds =>
        OperatingSystem.IsLinux() && clock_gettime(ThreadCpuClock, out var time) == 0
            ? time.Seconds * 1e3 + time.Nanoseconds / 1e6
            : Stopwatch.GetElapsedTime(0).TotalMilliseconds;

    [DllImport("libc")]
    private static extern int clock_gettime(int clock, out TimeSpec time);

    private readonly record struct TimeSpec(long Seconds, long Nanoseconds);
}
