namespace Zuvivi.Worlds;

/// <summary>How a dropped item gets to its place.</summary>
public enum ObjectPlacementMoveTypeID
{
    Swoop = 0,
    Jump = 1,
}
