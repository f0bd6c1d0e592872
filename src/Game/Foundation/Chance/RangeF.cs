namespace Zuvivi.Foundation;

/// <summary>A mutable range of numbers. It is a class, so clamping it affects all references.</summary>
public class RangeF(float min, float max)
{
    public RangeF()
        : this(0, 0) { }

    public float Min { get; set; } = min;

    public float Max { get; set; } = max;

    public float Span => Math.Abs(Max - Min);

    public float Midpoint => Min + (Max - Min) * 0.5f;

    public float Random() => Dice.Number(Min, Max);

    public float GetValueAtPercentOfRange(float percent) => Min + (Max - Min) * percent;

    public float GetPercentOfRangeAtValue(float value) => (value - Min) / Math.Abs(Max - Min);

    /// <summary>Raises the lower end to this, if it lies below.</summary>
    public void ClampMinAt(float clamp) => Min = clamp > Min ? clamp : Min;

    /// <summary>True for both ends as well.</summary>
    public bool Contains(float f) => Min <= f && f <= Max;

    public float ClampF(float f) =>
        f < Min ? Min
        : f > Max ? Max
        : f;

    public override string ToString() => FormattableString.Invariant($"RangeF: ({Min}, {Max})");

    public RangeF(SaveData_RangeF data)
        : this(data.m_min, data.m_max) { }

    public SaveData_RangeF GetSaveDataObject() => new() { m_min = Min, m_max = Max };
}
