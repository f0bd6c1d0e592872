/*
 * Brings a carried item to a free place on the board. CarryAndDrop takes the item and starts a
 * loop that BeingUpdate_DropItem advances frame by frame: pause, choose a place, walk there, drop.
 * The loop goes back to the pause whenever no place is found or the chosen one has been lost.
 * m_carryObject and m_metaCellToTravelTo hold the item and its goal, and both are cleared when the
 * item is dropped or destroyed. TryForceDropCarriedItem cuts the loop short and tries to get rid
 * of the item at once.
 */
namespace Zuvivi.Creatures;

// Carries an item to a cell beside others of its kind, and drops it there.
public partial class Being
{
    private const float ChanceToSortAwayFromHome = 0.5f;

    /// <summary>
    /// An item that doesn't require cell placement counts as 1 by 1, as does a missing one.
    /// </summary>
    private (int Width, int Height) CarriedSize =>
        m_carryObject.OrNone() is { RequiresCellPlacement: true, Definition: { } kind } ? (kind.WidthInTiles, kind.HeightInTiles) : (1, 1);

    public virtual void CarryAndDrop(DrawnObject item)
    {
        AutonomyLevel = AutonomyLevelID.Autonomous;
        m_carryObject = item;
        item.YouAreBeingCarried(this);
        ThinkWhereToDrop();
    }

    /// <summary>Called after every drop.</summary>
    public virtual void JustDroppedCarryItem(DrawnObject item, bool forcedByPlayer) { }

    /// <summary>One frame of carrying.</summary>
    public void BeingUpdate_DropItem()
    {
        switch (BeingSubState_DropItemState)
        {
            case BeingSubState_DropItemID.PausingToThink:
                if (!m_idleTimer.Done)
                {
                    m_idleTimer.Update(Session.Clock.FrameTime);
                    break;
                }
                // When no place is found the state stays at PausingToThink and the timer restarts,
                // so the search runs once per pause and not on each frame.
                if (TryChooseDropPlace())
                    BeingSubState_DropItemState = BeingSubState_DropItemID.EnRoute;
                else
                    m_idleTimer.Reset();
                break;
            case BeingSubState_DropItemID.EnRoute:
                TravelToDropPlace();
                break;
            case BeingSubState_DropItemID.JustArrived:
                // The cell may have been taken or the board filled up during the walk, so both are
                // checked again before the drop.
                if (!m_carryObject.Exists())
                    SetToIdle();
                else if (m_metaCellToTravelTo is { Occupied: false } && !Board.Instance!.BoardTooFullFor(m_carryObject.Definition))
                    DropCarriedItemNow(forcedByPlayer: false);
                else
                    ThinkWhereToDrop();
                break;
        }
    }

    public void DropCarriedItemNow(bool forcedByPlayer)
    {
        if (!m_carryObject.Exists())
            return;
        // Kept in a local, because the field is cleared before JustDroppedCarryItem is told which
        // item it was.
        var item = m_carryObject;
        item.BeDroppedFromCarry(m_metaCellToTravelTo);
        m_carryObject = null;
        m_metaCellToTravelTo = null;
        SetToIdle();
        // Comes last: an override may start a new action here, which a later SetToIdle would
        // cancel.
        JustDroppedCarryItem(item, forcedByPlayer);
    }

    /// <summary>Puts the item down right here, or into a loot orb when there is no room.</summary>
    /// <returns>False while it still carries the item.</returns>
    public bool TryForceDropCarriedItem(bool destroyItemIfThereIsNoRoom)
    {
        // Nothing carried counts as success, so calling this again after a drop changes nothing.
        if (!m_carryObject.Exists())
            return true;
        if (Board.Instance is not { } board)
            return false;
        if (board.BoardTooFullFor(m_carryObject.Definition))
        {
            // The item is told before the orb is made; if that fails and it mustn't be destroyed,
            // YouAreBeingCarried takes it back.
            m_carryObject.YouAreGoingToBeDroppedIntoLootOrbFromCarry();
            bool isWrapped = LootOrb.CreateFromInstance(m_carryObject) is not null;
            if (!isWrapped && !destroyItemIfThereIsNoRoom)
            {
                m_carryObject.YouAreBeingCarried(this);
                return false;
            }
            DestroyCarryObjectWhileCarried();
            return true;
        }
        if (PlaceNearMe(1, 1) is not { } place)
            return false;
        m_metaCellToTravelTo = place;
        DropCarriedItemNow(forcedByPlayer: true);
        return true;
    }

    public void DestroyCarryObjectWhileCarried()
    {
        m_carryObject.OrNone()?.DestroyDrawnObject(DeathReasonID.PurposeFulfilled);
        m_carryObject = null;
        m_metaCellToTravelTo = null;
        SetToIdle();
    }

    private void ThinkWhereToDrop()
    {
        BeingSubState_DropItemState = BeingSubState_DropItemID.PausingToThink;
        m_idleTimer.Reset();
    }

    private bool TryChooseDropPlace()
    {
        // A place beside its like comes first. The second search starts from the being's own
        // position and size.
        m_metaCellToTravelTo = PlaceBesideItsLike() ?? PlaceNearMe(Definition?.WidthInTiles ?? 1, Definition?.HeightInTiles ?? 1);
        return m_metaCellToTravelTo is not null && !Board.Instance!.BoardTooFullFor(m_carryObject.OrNone()?.Definition);
    }

    private MetaCell? PlaceBesideItsLike()
    {
        // Away from home this gives up about half the time, and the caller then looks near the
        // being itself.
        if (m_carryObject.OrNone()?.Definition is not { } kind || !Game.InAHomeArea && !Globals.Chance(ChanceToSortAwayFromHome))
            return null;
        var board = Board.Instance!;
        var alike = board.GetMetaCellsWithOccupantOfType(kind, allowDeadCells: false);
        // Others of the same chain count only when none of the same kind was found on living land.
        if (alike.Count == 0 && kind.HasChain)
            alike = board.GetMetaCellsWithOccupantOfSameChainAs(kind.EnglishChainName, kind.ChainPosition, allowDeadCells: false);
        var (width, height) = CarriedSize;
        return Globals.RandomElement(alike) is { } beside
            ? board.GetEmptyMetaCellNear(
                beside,
                allowOverlapOfCenter: false,
                -1,
                width,
                height,
                CellProximitySearchTypeID.PreferCloser,
                CellAdjacencySearchTypeID.PreferAdjacent,
                allowDeadCells: false,
                allowStickyCells: true
            )
            : null;
    }

    private MetaCell? PlaceNearMe(int innerWidth, int innerHeight)
    {
        var (width, height) = CarriedSize;
        return Board.Instance!.GetMetaCellNear(
            innerWidth,
            innerHeight,
            allowOverlapOfCenter: true,
            -1,
            width,
            height,
            CellProximitySearchTypeID.PreferCloser,
            Position2D,
            CellAdjacencySearchTypeID.AllowAll,
            allowDeadCells: false,
            allowOccupiedCells: false,
            allowStickyCells: true
        );
    }

    private void TravelToDropPlace()
    {
        if (m_metaCellToTravelTo is not { } place)
        {
            ThinkWhereToDrop();
            return;
        }
        float speed = BeingDef?.CarrySpeed ?? 0;
        // Nearer than one frame's step, it is set on the centre, as a full step could go past it.
        // At speed 3 and 0.02 seconds a frame that is within 0.06; at speed 0 it never arrives.
        if (Vector2.Distance(Position2D, place.Center) < speed * Session.Clock.FrameTime)
        {
            SetRootPosition(place.Center);
            BeingSubState_DropItemState = BeingSubState_DropItemID.JustArrived;
        }
        else
        {
            WalkToward(place.Center, speed);
        }
    }
}
