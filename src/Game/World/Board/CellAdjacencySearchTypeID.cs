namespace Zuvivi.Worlds;

/// <summary>Whether a search prefers blocks beside the given one.</summary>
public enum CellAdjacencySearchTypeID
{
    PreferAdjacent = 0,
    AllowAll = 1,
}
