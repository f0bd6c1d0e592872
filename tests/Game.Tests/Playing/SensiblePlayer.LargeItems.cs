namespace Zuvivi.Tests.Playing;

// Items larger than a cell: merging them, and gathering from elder trees.
internal sealed partial class SensiblePlayer
{
    private static bool IsLarge(DrawnObject item) => item.m_metaCell!.Area > 1;

    /// <summary>Moves one of the items to where it joins more of its kind than now, living or dead. Small things there are pushed aside.</summary>
    private bool MergeLarge(List<DrawnObject> items)
    {
        var kind = items[0].Definition!;
        var all = PossiblePartners(items[0]).FindAll(static item => item is { InFog: false, m_metaCell: not null });
        var moves =
            from item in items
            let others = all.FindAll(other => other != item)
            from cell in Board.LivingCells
            where
                !Board.WouldMetaCellBeOutOfBounds_OrOverNullCell(
                    cell.m_xIndex,
                    cell.m_yIndex,
                    kind.WidthInTiles,
                    kind.HeightInTiles,
                    OOBErrorTypeID.SuppressErrors
                )
            let block = new MetaCell(cell.m_xIndex, cell.m_yIndex, kind.WidthInTiles, kind.HeightInTiles)
            where block.MeetsRequirements(allowedToHaveOccupiedCells: true, allowedToHaveDeadCells: false, allowStickyCells: false)
            where block.GetOccupants()?.TrueForAll(there => there == item || !IsLarge(there) && there.IsInADraggableState()) != false
            let joined = CountJoined(block, others)
            where joined >= 2 || items.Count >= 2 && joined > CountJoined(item.m_metaCell!, others)
            orderby joined descending, block.Occupied
            select (item, block);
        if (all.Count < 3 || moves.FirstOrDefault() is not ({ } moved, { } target))
            return false;
        Drag(moved, target);
        return true;
    }

    /// <summary>How many of the items touch the block, directly or through one another.</summary>
    private static int CountJoined(MetaCell block, List<DrawnObject> items)
    {
        List<MetaCell> group = [block];
        for (int i = 0; i < group.Count; i++)
            foreach (var other in items.Select(static item => item.m_metaCell!))
                if (
                    !group.Contains(other)
                    && group[i].Cells!.Cast<Cell>().Any(cell => beside.Any(step => step(cell) is { } next && other.Contain(next)))
                )
                    group.Add(other);
        return group.Count - 1;
    }

    private bool GatherLanterns() =>
        (Board.HasDeadCells || Fog.Count > 0)
        && Redirect(static item => item.HasCategory(CategoryID.LifeTrees) && item.Harvest_IsAvailable(AutonomyLevelID.UserDirected));
}
