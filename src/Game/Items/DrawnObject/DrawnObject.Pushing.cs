using static Zuvivi.Items.MatchStateID;

namespace Zuvivi.Items;

// Dropping an item on an occupied block: the occupant is pushed aside, or the item goes elsewhere.
public partial class DrawnObject
{
    private const int RadiusBesideTouched = 2;
    private const int SecondsBetweenReasons = 4;

    private sealed class ReasonTold
    {
        public double At = double.NegativeInfinity;

        /// <summary>What was put side by side and doesn't merge.</summary>
        public readonly HashSet<MatchObjectDefinition> LinedUp = [];
    }

    public void UpdatePushListForNewTargetMetaCell()
    {
        if (m_targetMetaCell?.GetOccupants() is not { } inTheWay)
        {
            ClearCurrentPushList();
            return;
        }
        for (int i = m_pushList.Count - 1; i >= 0; i--)
            if (!inTheWay.Contains(m_pushList[i]))
                RemoveFromPushList(i);
        foreach (var item in inTheWay)
            if (item != this && !m_pushList.Contains(item))
                AddToPushList(item, m_targetMetaCell);
    }

    /// <summary>Shows that an item would give way.</summary>
    public void AddToPushList(DrawnObject item, MetaCell? pushZone)
    {
        m_pushList.Add(item);
        ObjectAnim.PlayPushed(item, pushZone);
    }

    public void RemoveFromPushList(int index)
    {
        if (m_pushList[index].OrNone() is { } item)
            ObjectAnim.StopPushed(item);
        m_pushList.RemoveAt(index);
    }

    public void ClearCurrentPushList()
    {
        for (int i = m_pushList.Count - 1; i >= 0; i--)
            RemoveFromPushList(i);
    }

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
        ClearCurrentPushList();
        foreach (var item in inTheWay ?? [])
            item.ForcePushHomelessObjectToNewLocationOrOrb(target);
        return true;
    }

    /// <summary>Sends an item without a block to the nearest free one, or into a loot orb when there is none.</summary>
    public void ForcePushHomelessObjectToNewLocationOrOrb(MetaCell nearBlock)
    {
        if (m_metaCell is not null)
        {
            GuiManager.ErrorMessage("Calling ForcePushHomelessObjectToNewLocationOrOrb() on an object that still has a meta cell. That's unexpected."
                + $"\nObject: {this} in cell {m_metaCell}");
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
        TellWhyDeadEqualRefuses();
        bool isPuzzle = Game.InAnEventArea_Type2_ScorePuzzle;
        // It may still be on its way to where it was dropped.
        var at = m_targetMetaCell?.Center ?? Position2D;
        if (board.GetCell(at.X, at.Y) is { Occupied: true, Fogged: false } cell && cell.m_occupant!.m_metaCell is { } touched
            && FindEmptyBlockNear(touched, allowOverlapOfCenter: false, isPuzzle ? -1 : RadiusBesideTouched, allowStickyCells: !isPuzzle) is { } beside
            && (isPuzzle || m_metaCell is null || beside.IsCloserToInCellRingCount(m_metaCell, touched)))
        {
            m_targetMetaCell = beside;
            SetMatchState(SwoopingToCell);
            return;
        }
        m_targetMetaCell = m_metaCell is { } own && own.IsOverlapObject(this) ? FindEmptyBlockNear(own, allowOverlapOfCenter: true, -1) ?? own : m_metaCell;
        SetMatchState(SwoopingToCell);
        AudioManager.PlayAt(AudioManager.SFX_InvalidPlacement, Position3D);
    }

    // They would merge if there were a place beside them.
    private void TellWhyDeadEqualRefuses()
    {
        if (m_targetMetaCell is not { Dead: true } dropped || dropped.GetOccupants()?.Find(item => item.Definition == Definition) is not { m_metaCell: { } its } equal
            || !CheckForEnoughMatchPartnersWithRespectToCell(its))
            return;
        ClearMatchPartners();
        TellReason(LocalizedText.Info_HealFirst, equal);
    }

    // They are the last of their chain, or have none. Whoever only lines them up hears it once.
    private void TellThatEqualsNeverMerge(MetaCell dropped)
    {
        if (Definition is not { Matchable: false, IsWildcard: false } kind)
            return;
        var equal = dropped.GetOccupants()?.Find(item => item != this && item.Definition == kind);
        if (equal is null)
        {
            List<DrawnObject> beside = [];
            CheckForMatchPartnersInCell(dropped, beside);
            beside.Remove(this);
            if (beside.Count < MatchGroup.PartnersOfThree || !Session.Of<ReasonTold>().LinedUp.Add(kind))
                return;
            equal = beside[0];
        }
        TellReason(LocalizedText.Info_NeverMerges, equal);
    }

    private static void TellReason(string reason, DrawnObject equal)
    {
        var told = Session.Of<ReasonTold>();
        if (Session.Clock.UnscaledTime - told.At < SecondsBetweenReasons)
            return;
        told.At = Session.Clock.UnscaledTime;
        FloatingText.CreateInfoText(reason, InfoTextColorID.Red, equal);
    }

    private bool TryMergeBesideEqual()
    {
        if (m_targetMetaCell is not { } dropped || FindMergeBesideEqual(dropped) is not { } place)
            return false;
        m_targetMetaCell = place;
        return TryOccupyTargetMetaCellByPushingOccupants();
    }

    // What is dropped on its equal is to merge with it wherever the hand could bring the group together: with a place beside one of those that
    // touch, also one that must be cleared first. On dead land, where nothing can be put, the item then goes to that place. The group stays claimed.
    private MetaCell? FindMergeBesideEqual(MetaCell dropped)
    {
        if (Definition is not { IsWildcard: false } || dropped.GetOccupants()?.Find(item => item != this && item.Definition == Definition) is not { m_metaCell: { } its } equal)
            return null;
        List<DrawnObject> touching = [equal];
        CheckForMatchPartnersInCell(its, touching);
        var places = touching.SelectMany(item => Board.Instance!.GetMetaCellRing(item.m_metaCell!, allowOverlapOfCenter: false, radius: 1,
                its.m_widthInCells, its.m_heightInCells, allowOccupiedCells: true, allowDeadCells: false, allowStickyCells: true))
            .Distinct().Where(place => place.OccupantsCanBePushedOutAndOccupiedBy(this) && place.GetOccupants()?.Exists(item => item != this && touching.Contains(item)) != true);
        var target = m_targetMetaCell;
        var merging = places.OrderBy(place => !place.CanBeOccupiedBy(this)).ThenBy(place => Vector2.DistanceSquared(place.Center, its.Center)).FirstOrDefault(place =>
        {
            m_targetMetaCell = place;
            CheckForMatchPartners();
            if (MatchPartners?.Contains(equal) == true)
                return true;
            ClearMatchPartners();
            return false;
        });
        m_targetMetaCell = target;
        return merging;
    }

    private void GoIntoLootOrb()
    {
        if (LootOrb.CreateFromInstance(this) is not { } orb)
            return;
        Globals.SwoopDropToFreeMetaCell(orb);
        DestroyDrawnObject(DeathReasonID.PurposeFulfilled);
    }

    private MetaCell? FindEmptyBlockNear(MetaCell block, bool allowOverlapOfCenter, int radius, bool allowStickyCells = true) =>
        Board.Instance!.GetEmptyMetaCellNear(block, allowOverlapOfCenter, radius, Definition?.WidthInTiles ?? 1, Definition?.HeightInTiles ?? 1,
            CellProximitySearchTypeID.PreferCloser, CellAdjacencySearchTypeID.PreferAdjacent, allowDeadCells: false, allowStickyCells);
}
