namespace Zuvivi.Worlds;

// The game itself doesn't call these.
public sealed partial class Cell
{
    public void IsSameObjectWith(MatchObjectDefinition definition, ref List<DrawnObject>? sameObjects)
    {
        if (m_occupant.OrNone() is { } item && item.Definition == definition && !item.leafConstructible.Exists())
            (sameObjects ??= []).Add(item);
    }

    public bool HasAnyLivingNeighbors() => Array.Exists(Neighbors, static neighbor => neighbor is { Dead: false });

    public bool HasAnyEmptyAdjacentLivingCells() => Array.Exists(Neighbors, static neighbor => neighbor is { EmptyAndAlive: true });

    /// <summary>Greys living land that isn't the player's yet, with what stands on it.</summary>
    public void TryAddFillDeathColor()
    {
        if (Dead)
            return;
        FillDeathColor = Object.GetOrAdd<Component_FilledDeathColor>();
        FillDeathColor.SetFillLevel(k_greyDeadLevel);
        m_occupant.OrNone()?.TryAddFillDeathColor();
    }

    /// <summary>Both indexes in one number.</summary>
    public int XYID => m_xIndex + 1000 * m_yIndex;
}
