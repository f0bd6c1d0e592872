using System.Diagnostics;
using System.Runtime;

namespace Zuvivi.Benchmarks;

/// <summary>What a frame took in milliseconds, in CPU time and by the clock, and what may have held it up.</summary>
internal readonly record struct FrameCost(double Cpu, double Wall, double Collecting, long Compiled)
{
    public static FrameCost Of(Action frame)
    {
        var (paused, compiled) = (GC.GetTotalPauseDuration(), JitInfo.GetCompiledMethodCount(currentThread: true));
        var (wall, cpu) = (Stopwatch.GetTimestamp(), ThreadClock.Milliseconds);
        frame();
        return new(
            ThreadClock.Milliseconds - cpu,
            Stopwatch.GetElapsedTime(wall).TotalMilliseconds,
            (GC.GetTotalPauseDuration() - paused).TotalMilliseconds,
            JitInfo.GetCompiledMethodCount(currentThread: true) - compiled
        );
    }

    public void Print(string what) => Measure.Print($"    {what} (GC {Collecting:0} ms, {Compiled} methods compiled)", Cpu);
}
