namespace Zuvivi.Engine;

/// <summary>The session's only random number generator. The same seed gives the same game.</summary>
public sealed class RandomSource(int seed)
{
    private readonly Random random = new(seed);

    public int Seed { get; } = seed;

    /// <summary>A double from 0 up to but not including 1.</summary>
    public double NextDouble() => random.NextDouble();

    /// <summary>A single-precision number from 0 to 1; rounding can reach 1.</summary>
    public float NextSingle() => (float)random.NextDouble();

    /// <summary>An integer from min up to but not including max.</summary>
    public int Next(int min, int max) => random.Next(min, max);

    /// <summary>An integer from 0 up to but not including max.</summary>
    public int Next(int max) => random.Next(max);

    /// <summary>A number between two bounds.</summary>
    public float Range(float min, float max) => min + (max - min) * NextSingle();
}
