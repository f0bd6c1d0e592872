namespace Zuvivi.Items;

// Dropping an item on an occupied block: the occupant is pushed aside, or the item goes elsewhere.
public partial class DrawnObject
{
    private const int RadiusBesideTouched = 2;

    /// <summary>The block from which the player's hand took it, or pushed it away, until it lies still.</summary>
    public MetaCell? BroughtFrom { get; private set; }

    public void TryOccupyTargetMetaCellByPushingOccupants_OtherwiseInvalidPlacementDrop()
    {
        if (!TryOccupyTargetMetaCellByPushingOccupants())
            InvalidPlacementDrop();
    }

    public bool TryOccupyTargetMetaCellByPushingOccupants()
    {
        if (m_targetMetaCell is not { } target || !target.OccupantsCanBePushedOutAndOccupiedBy(this))
            return false;
        var inTheWay = target.GetOccupants();
        inTheWay?.Remove(this);
        foreach (var item in inTheWay ?? [])
        {
            if (BroughtFrom is not null)
                item.BroughtFrom = item.m_metaCell;
            item.VacateMetaCell();
        }
        UpdateDragOrClickTargetCell(target, showGreenArrow: false, occupyAtOnce: true);
        pushes?.Clear();
        foreach (var item in inTheWay ?? [])
            item.ForcePushHomelessObjectToNewLocationOrOrb(target);
        return true;
    }

    /// <summary>Sends an item without a block to the nearest free one, or into a loot orb when there is none.</summary>
    public void ForcePushHomelessObjectToNewLocationOrOrb(MetaCell nearBlock)
    {
        if (m_metaCell is not null)
        {
            GuiManager.ErrorMessage(
                "Calling ForcePushHomelessObjectToNewLocationOrOrb() on an object that still has a meta cell. That's unexpected."
                    + $"\nObject: {this} in cell {m_metaCell}"
            );
            VacateMetaCell();
        }
        if (FindEmptyBlockNear(nearBlock, allowOverlapOfCenter: true, -1) is { } free)
            UpdateDragOrClickTargetCell(free, showGreenArrow: false, occupyAtOnce: true);
        else
            GoIntoLootOrb();
    }

    /// <summary>The item can't stay where it was dropped: it moves beside what it touched, or back to its origin.</summary>
    public void InvalidPlacementDrop()
    {
        if (Board.Instance is not { } board)
            return;
        m_targetMetaCell?.UnhighlightAnyRedCells();
        if (TryMergeBesideEqual())
            return;
        NoMergeReason.TellOfDeadLand(this);
        bool isPuzzle = Game.InAnEventArea_Type2_ScorePuzzle;
        // It may still be on its way to where it was dropped.
        var at = m_targetMetaCell?.Center ?? Position2D;
        if (
            board.GetCell(at.X, at.Y) is { Occupied: true, Fogged: false } cell
            && cell.m_occupant!.m_metaCell is { } touched
            && FindEmptyBlockNear(touched, allowOverlapOfCenter: false, isPuzzle ? -1 : RadiusBesideTouched, allowStickyCells: !isPuzzle)
                is { } beside
            && (isPuzzle || m_metaCell is null || beside.IsCloserToInCellRingCount(m_metaCell, touched))
        )
        {
            GoTo(beside);
            return;
        }
        GoTo(
            m_metaCell is { } own && own.IsOverlapObject(this) ? FindEmptyBlockNear(own, allowOverlapOfCenter: true, -1) ?? own : m_metaCell
        );
        AudioManager.PlayAt(AudioManager.SFX_InvalidPlacement, Position3D);
    }

    private bool TryMergeBesideEqual()
    {
        if (m_targetMetaCell is not { } dropped || MatchGroup.FindBeside(dropped) is not { } place)
            return false;
        m_targetMetaCell = place;
        if (!TryOccupyTargetMetaCellByPushingOccupants())
            return false;
        MatchGroup.Find(place);
        return true;
    }

    private void GoIntoLootOrb()
    {
        if (LootOrb.CreateFromInstance(this) is not { } orb)
            return;
        Globals.SwoopDropToFreeMetaCell(orb);
        DestroyDrawnObject(DeathReasonID.PurposeFulfilled);
    }

    private MetaCell? FindEmptyBlockNear(MetaCell block, bool allowOverlapOfCenter, int radius, bool allowStickyCells = true) =>
        Board.Instance!.GetEmptyMetaCellNear(
            block,
            allowOverlapOfCenter,
            radius,
            Definition?.WidthInTiles ?? 1,
            Definition?.HeightInTiles ?? 1,
            CellProximitySearchTypeID.PreferCloser,
            CellAdjacencySearchTypeID.PreferAdjacent,
            allowDeadCells: false,
            allowStickyCells
        );
}
