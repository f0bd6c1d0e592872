/*
 * Converts a range to a save record of its two ends and back.
 */
namespace Zuvivi.Foundation;

// The range's save record.
public partial class RangeF
{
    public RangeF(SaveData_RangeF data) : this(data.m_min, data.m_max)
    {
    }

    public SaveData_RangeF GetSaveDataObject() => new() { m_min = Min, m_max = Max };
}
