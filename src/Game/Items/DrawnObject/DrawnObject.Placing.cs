using static Zuvivi.Items.MatchStateID;

namespace Zuvivi.Items;

// Which block an item stands on, which one it is on its way to, and how it lands there.
public partial class DrawnObject
{
    private const float CloseEnough = 0.15f;

    /// <summary>The player's hand brings it to a block, or sends it there.</summary>
    public void BringTo(MetaCell? block, bool showGreenArrow)
    {
        BroughtFrom ??= m_metaCell;
        UpdateDragOrClickTargetCell(block, showGreenArrow);
    }

    /// <summary>
    /// The block under the finger is another one: the item goes there, and shows what would happen if it were let go:
    /// a place, a merge, something pushed aside, or nothing.
    /// </summary>
    /// <param name="occupyAtOnce">Occupies the block at once, ignoring reservations.</param>
    public void UpdateDragOrClickTargetCell(MetaCell? block, bool showGreenArrow = false, bool occupyAtOnce = false)
    {
        if (block is null)
        {
            pushes?.Clear();
            return;
        }
        if (m_targetMetaCell is { } before)
        {
            if (occupyAtOnce)
                OccupyMetaCell(block);
            else if (before.Equals(block))
                return;
            before.UnhighlightAnyRedCells();
        }
        m_targetMetaCell = block = block.Equals(m_metaCell) ? m_metaCell! : block;
        marks?.StopPointing();
        ClearMatchPartners();
        MarkedEquals.Clear(Definition);
        SetMatchState(SwoopingToCell);
        if (block.CanBeOccupiedBy(this))
        {
            TryOccupyTargetCell();
            CheckForMatchPartners();
            if (showGreenArrow)
                Marks.PointAt(block.Center);
            pushes?.Clear();
            return;
        }
        bool canOverlap = block.CanBeOverlapOccupiedBy(this);
        bool canPush = block.OccupantsCanBePushedOutAndOccupiedBy(this);
        if (canOverlap || canPush)
            CheckForMatchPartners();
        if (canOverlap && (EnoughMatchPartners() || MatchGroup.FindBeside(block) is not null))
        {
            OverlapOccupyMetaCell(block);
            pushes?.Clear();
        }
        else if (canPush)
        {
            Pushes.Update();
        }
        else
        {
            if (MatchGroup.FindBeside(block) is null)
                block.HighlightRed_AnyObstructingCells(this);
            pushes?.Clear();
        }
    }

    /// <summary>Flies to a block, and takes what happens there.</summary>
    internal void GoTo(MetaCell? block)
    {
        m_targetMetaCell = block;
        SetMatchState(SwoopingToCell);
    }

    public bool TryOccupyTargetCell()
    {
        if (m_targetMetaCell is not { } target || !target.CanBeOccupiedBy(this))
            return false;
        OccupyMetaCell(target);
        return true;
    }

    /// <summary>Lies over the item that is there, to merge with it.</summary>
    public bool TryOverlapOccupyTargetCell()
    {
        if (m_targetMetaCell is not { } target || !target.CanBeOverlapOccupiedBy(this))
            return false;
        OverlapOccupyMetaCell(target);
        return true;
    }

    public void OverlapOccupyMetaCell(MetaCell block) => OccupyMetaCell(block, overlapSlot: true);

    public void OccupyMetaCell(MetaCell? block, bool overlapSlot = false)
    {
        if (!RequiresCellPlacement)
        {
            GuiManager.ErrorMessage($"Trying to make object {Object.Name} occupy a cell when it isn't a cell-placeable item.");
            return;
        }
        if (block is null)
        {
            GuiManager.ErrorMessage("In OccupyMetaCell newMetaCell was null.");
            return;
        }
        if (overlapSlot ? block.IsOverlapObject(this) : block.IsFullyOccupiedBy(this, requireSizeParity: false))
        {
            m_targetMetaCell = block;
            return;
        }
        VacateMetaCell();
        m_metaCell = m_targetMetaCell = block;
        if (overlapSlot)
            block.SetOverlapOccupant(this);
        else
            block.SetOccupant(this);
        if (leafConstructible.OrNone() is { } building)
            building.UpdateBuildingTipPos();
        else
            leafSellTip.OrNone()?.Hide();
    }

    public void VacateMetaCell()
    {
        if (m_metaCell is not { } block)
            return;
        if (block.Equals(m_targetMetaCell))
            m_targetMetaCell = null;
        m_metaCell = null;
        block.Vacate(this);
    }

    public void TrySwitchToSwooping()
    {
        if (_matchState is MatchStateID.Idle or PostSwoopStillSelected)
            SetMatchState(SwoopingToCell);
    }

    public void SwoopOffGridTo(float worldX, float worldY, bool showGreenArrow, bool userDirected) =>
        Flight.To(new Vector2(worldX, worldY), showGreenArrow, userDirected);

    /// <summary>It is still in a chest that was opened, and sets out later.</summary>
    public void ComeOutAfter(float seconds) => Flight.SetOutAfter(seconds);

    /// <summary>Lands the item on its block now: it takes its place, pushes others out, or goes elsewhere.</summary>
    public void SwoopToCell_ForceComplete()
    {
        if (m_targetMetaCell is not { } target)
            return;
        leafConstructible.OrNone()?.ShowForEndDrag();
        var place = target.Center;
        bool hasPlace = TryOccupyTargetCell() || EnoughMatchPartners() && TryOverlapOccupyTargetCell();
        if (m_selected)
            SetMatchState(PostSwoopStillSelected);
        else if (hasPlace)
            ComeToRest();
        else
            TryOccupyTargetMetaCellByPushingOccupants_OtherwiseInvalidPlacementDrop();
        SetRootPosition(place);
        // Idle items don't update their depth, so set it now.
        UpdateZ(force: true);
        marks?.StopPointing();
    }

    public bool SwoopToCell_IsCloseEnoughToForceComplete() =>
        m_targetMetaCell is { } target && Vector2.Distance(target.Center, Position2D) <= CloseEnough;

    // Lies on its block and is free: a key opens its fog, and a group that waits merges.
    private void ComeToRest()
    {
        SetMatchState(MatchStateID.Idle);
        if (m_metaCell?.Anchor is { IsKeyhole: true } keyhole)
            CloudDungeon.UnlockCloudDungeon(keyhole.KeyedFogGroupId);
        // What the hand brings beside its equals merges, also where it was only pushed to, or beside one that was still on its way.
        var from = BroughtFrom;
        BroughtFrom = null;
        if (MatchPartners is null && from is not null && !from.Equals(m_metaCell))
            CheckForMatchPartners();
        TryActivateMatch();
    }
}
