using static Zuvivi.Items.MatchStateID;

namespace Zuvivi.Items;

// Flights to a block, or to a point off the grid.
public partial class DrawnObject
{
    private const float SwoopShare = 0.125f;
    private const float SlowStep = 0.2f;
    private const float Arrival = 0.01f;
    private const float CloseEnough = 0.15f;
    private const float SixtyASecond = 60;

    private bool m_userDirectedOffGridSwoop;
    private bool curSpeed2Slow;

    public Vector2 m_offGridSwoopTarget { get; private set; }

    public void TrySwitchToSwooping()
    {
        if (_matchState is MatchStateID.Idle or PostSwoopStillSelected)
            SetMatchState(SwoopingToCell);
    }

    /// <summary>Makes the next flight slow.</summary>
    public void SetCurSpeed2Slow() => curSpeed2Slow = true;

    public void SwoopOffGridTo(float worldX, float worldY, bool showGreenArrow, bool userDirected)
    {
        SetMatchState(SwoopingToOffGridLocation);
        m_offGridSwoopTarget = new Vector2(worldX, worldY);
        m_userDirectedOffGridSwoop = userDirected;
        if (showGreenArrow)
            Marks.PointAt(m_offGridSwoopTarget);
    }

    public void Update_SwoopToCell()
    {
        if (m_targetMetaCell is not { } target)
        {
            // Caught from the wind and let go where there is no place for it, it would hang in the air for good.
            if (m_metaCell is null && Object.Get<Component_WindCarried>() is not null)
                SetMatchState(MatchStateID.Idle);
            else
                ObjectAnim.PlayHitBoundary(this);
            return;
        }
        var way = target.Center - Position2D;
        var step = StepAlong(way);
        if (step.Length() + Arrival < way.Length())
        {
            MoveRootPosition(step);
            return;
        }
        SwoopToCell_ForceComplete();
        curSpeed2Slow = false;
    }

    /// <summary>Lands the item on its block now: it takes its place, pushes others out, or goes elsewhere.</summary>
    public void SwoopToCell_ForceComplete()
    {
        if (m_targetMetaCell is not { } target)
            return;
        leafConstructible.OrNone()?.ShowForEndDrag();
        var place = target.Center;
        if (!TryOccupyTargetCell() && !(EnoughMatchPartners() && TryOverlapOccupyTargetCell()))
        {
            if (m_selected)
                SetMatchState(PostSwoopStillSelected);
            else
                TryOccupyTargetMetaCellByPushingOccupants_OtherwiseInvalidPlacementDrop();
        }
        else if (m_selected)
        {
            SetMatchState(PostSwoopStillSelected);
        }
        else
        {
            ComeToRest();
        }
        SetRootPosition(place);
        // Idle items don't update their depth, so set it now.
        UpdateZ(force: true);
        marks?.StopPointing();
    }

    public bool SwoopToCell_IsCloseEnoughToForceComplete() =>
        m_targetMetaCell is { } target && Vector2.Distance(target.Center, Position2D) <= CloseEnough;

    public void Update_SwoopToOffGridLocation()
    {
        var way = m_offGridSwoopTarget - Position2D;
        var step = StepAlong(way);
        MoveRootPosition(step);
        if (step.Length() + Arrival < way.Length())
            return;
        SetRootPosition(m_offGridSwoopTarget);
        marks?.StopPointing();
        SetMatchState(MatchStateID.Idle);
        if (m_userDirectedOffGridSwoop)
        {
            CheckForMatchPartners_OffGrid();
            TryActivateMatch();
            CheckForDropOnMonsterActionTarget(showFeedbackText: true);
        }
        m_userDirectedOffGridSwoop = curSpeed2Slow = false;
    }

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

    private Vector2 StepAlong(Vector2 way) => curSpeed2Slow ? Direction(way) * SlowStep : way * Math.Min(SwoopShare * Session.Clock.FrameTime * SixtyASecond, 1);
}
