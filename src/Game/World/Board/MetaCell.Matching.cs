namespace Zuvivi.Worlds;

// The match search, continued to the cells beside the block.
public sealed partial class MetaCell
{
    /// <summary>Searches from each edge of the block for matching items, and reserves them.</summary>
    public void FindAvailableMatchesFor_Recursive(
        MatchObjectDefinition definition,
        ref List<DrawnObject>? matchPartners,
        DrawnObject requesterToIgnore
    )
    {
        foreach (var beside in BesideBlock())
            beside.RecursiveFindMatches(definition, ref matchPartners, requesterToIgnore);
    }

    /// <summary>The same without reserving anything.</summary>
    public void FindAvailableMatchesFor_Recursive_NoReservation(
        MatchObjectDefinition definition,
        ref List<DrawnObject>? matchPartners,
        DrawnObject requesterToIgnore,
        List<Cell> cellsChecked
    )
    {
        foreach (var beside in BesideBlock())
            beside.RecursiveFindMatches_NoReservation(definition, ref matchPartners, requesterToIgnore, cellsChecked);
    }

    private IEnumerable<Cell> BesideBlock()
    {
        if (Cells is null)
            yield break;
        for (int x = 0; x < m_widthInCells; x++)
        for (int y = 0; y < m_heightInCells; y++)
            if (Cells[x, y].OrNone() is { } cell)
                foreach (var beside in Beside(cell, x, y))
                    yield return beside;
    }

    private IEnumerable<Cell> Beside(Cell cell, int x, int y)
    {
        if (x == 0 && cell.m_left is { } left)
            yield return left;
        if (x == m_widthInCells - 1 && cell.m_right is { } right)
            yield return right;
        if (y == 0 && cell.m_down is { } down)
            yield return down;
        if (y == m_heightInCells - 1 && cell.m_up is { } up)
            yield return up;
    }
}
