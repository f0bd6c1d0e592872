using System.Globalization;

namespace Zuvivi.Foundation;

/// <summary>A range of integers. A random pick can be its upper end, yet the range doesn't "contain" it.</summary>
public sealed class RangeI(int min, int max)
{
    public int Min { get; set; } = min;

    public int Max { get; set; } = max;

    public float Midpoint => (Max - Min) * 0.5f + Min;

    public int GetValueAtPercentOfRange(float percent) => Min + (int)((Max - Min) * percent);

    public bool Contains(int val) => Min <= val && val < Max;

    public int Random() => Dice.Whole(Min, Max);

    public override string ToString() => $"RangeI: [{Min}, {Max}]";

    public string ToReadableString() => Min == Max ? Min.ToString(CultureInfo.InvariantCulture) : $"{Min}-{Max}";
}
