namespace Zuvivi.Worlds;

public sealed partial class Globals
{
    /// <summary>A number from 0 to 1; rounding can reach 1.</summary>
    public static float RandomFloat() => Dice.Fraction();

    /// <summary>A number between two bounds; rounding can reach the second.</summary>
    public static float Random(float min, float max) => Dice.Number(min, max);

    public static float Random(float max) => Random(0, max);

    /// <summary>An integer between two bounds, both included.</summary>
    public static int RandomInt(int min, int max) => Dice.Whole(min, max);

    public static bool Chance(float chanceOfSuccess) => RandomFloat() <= chanceOfSuccess;

    public static bool CoinFlip() => Random(0, 1) > 0.5f;

    public static float RandomSignFlip(float f) => CoinFlip() ? f : 0 - f;
}
