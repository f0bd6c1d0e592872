namespace Zuvivi.Worlds;

/// <summary>Whether a search takes the nearest ring of cells or all.</summary>
public enum CellProximitySearchTypeID
{
    RandomFromAll = 0,
    PreferCloser = 1,
}
