namespace Zuvivi.Goals;

/// <summary>Times in which levels cost no energy.</summary>
[Pending]
public static partial class InfiniteEnergySystem
{
    public static bool IsInInfiniteTime => false;

    public static TimeSpan GetRemainTime() => TimeSpan.Zero;
}
