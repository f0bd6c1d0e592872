namespace Zuvivi.Foundation;

/// <summary>Random numbers of the game, which follow its seed.</summary>
public static class Dice
{
    /// <summary>A number from 0 to 1; rounding can reach 1.</summary>
    public static float Fraction() => (float)Session.Random.NextDouble();

    /// <summary>A number between two bounds; rounding can reach the second.</summary>
    public static float Number(float min, float max) => min + (max - min) * Fraction();

    /// <summary>An integer between two bounds, both included.</summary>
    public static int Whole(int min, int max) => Math.Min(UExt.Cut(Number(min, max + 0.9999f)), max);
}
