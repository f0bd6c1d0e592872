namespace Zuvivi.Worlds;

// The match search: a flood fill from each matching item to the neighbouring cells.
public sealed partial class Cell
{
    /// <summary>Things off the grid that lie over the cell.</summary>
    public List<DrawnObject> m_offGridMatchObjects { get; } = [];

    /// <summary>
    /// Reserves the item here for the searcher, and recurses from it. There is no visited set: a reserved item refuses a second
    /// reservation, which ends the search.
    /// </summary>
    public void RecursiveFindMatches(MatchObjectDefinition definition, ref List<DrawnObject>? matchPartners, DrawnObject requestor)
    {
        if (m_occupant.OrNone() is not { Definition: { } kind } found || Fogged || found.leafConstructible.Exists())
            return;
        // Wildcards are found only by their like, which is then told that they don't merge.
        if (kind == definition ? !kind.CanMerge : !kind.Matchable || !requestor.IsValidInputCategoryMatch(found))
            return;
        if (!found.TryClaimForMatch(requestor))
            return;
        matchPartners ??= [];
        if (matchPartners.Contains(found))
            return;
        matchPartners.Add(found);
        GetBlock(found)?.FindAvailableMatchesFor_Recursive(definition, ref matchPartners, requestor);
    }

    /// <summary>The same without reserving anything.</summary>
    public void RecursiveFindMatches_NoReservation(
        MatchObjectDefinition definition,
        ref List<DrawnObject>? matchPartners,
        DrawnObject requestor,
        List<Cell> cellsChecked
    )
    {
        if (cellsChecked.Contains(this))
            return;
        cellsChecked.Add(this);
        if (m_occupant.OrNone() is not { } found || found.Definition != definition && !requestor.IsValidInputCategoryMatch(found))
            return;
        (matchPartners ??= []).Add(found);
        GetBlock(found)?.FindAvailableMatchesFor_Recursive_NoReservation(definition, ref matchPartners, requestor, cellsChecked);
    }

    /// <summary>The search for things that lie off the grid: here, and from here on in all directions.</summary>
    public void FindAvailableMatchesFor_OffGrid(
        DrawnObject masterObject,
        ref List<DrawnObject>? matchPartners,
        DrawnObject requesterToIgnore
    )
    {
        CheckForOffGridMatchPartners(masterObject, ref matchPartners, requesterToIgnore);
        foreach (var neighbor in Neighbors)
            neighbor?.RecursiveFindMatches_OffGrid(masterObject, ref matchPartners, requesterToIgnore);
    }

    /// <summary>Reserves the off-grid items over this cell. True when there were any.</summary>
    public bool CheckForOffGridMatchPartners(DrawnObject masterObject, ref List<DrawnObject>? matchPartners, DrawnObject requesterToIgnore)
    {
        if (
            m_offGridMatchObjects is not [var first, ..]
            || first.Definition != masterObject.Definition
            || masterObject.leafConstructible.Exists()
        )
            return false;
        bool hasFound = false;
        foreach (var item in m_offGridMatchObjects)
        {
            if (item == masterObject || !item.Exists() || !item.TryClaimForMatch(requesterToIgnore))
                continue;
            (matchPartners ??= []).Add(item);
            hasFound = true;
        }
        return hasFound;
    }

    public void RecursiveFindMatches_OffGrid(DrawnObject masterObject, ref List<DrawnObject>? matchPartners, DrawnObject requesterToIgnore)
    {
        for (
            var cell = this;
            cell is not null && cell.CheckForOffGridMatchPartners(masterObject, ref matchPartners, requesterToIgnore);
            cell = cell.m_down
        )
        {
            cell.m_left?.RecursiveFindMatches_OffGrid(masterObject, ref matchPartners, requesterToIgnore);
            cell.m_right?.RecursiveFindMatches_OffGrid(masterObject, ref matchPartners, requesterToIgnore);
            cell.m_up?.RecursiveFindMatches_OffGrid(masterObject, ref matchPartners, requesterToIgnore);
        }
    }

    public void AddOffGridMatchObject(DrawnObject item) => m_offGridMatchObjects.Add(item);

    public void ClearOffGridMatchObjects() => m_offGridMatchObjects.Clear();

    /// <summary>Everything off the grid whose place lies in this cell.</summary>
    public List<DrawnObject> GetOffGridObjectsAboveMe() =>
        DrawnObject.OffGridObjects.FindAll(item => item.Exists() && ContainsPoint(item.Position2D));

    private static MetaCell? GetBlock(DrawnObject partner)
    {
        if (partner.m_metaCell is null)
            GuiManager.ErrorMessage("ERROR: Found a match partner through a cell, but the partner's m_metaCell is null: " + partner);
        return partner.m_metaCell;
    }
}
