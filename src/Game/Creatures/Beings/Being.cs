namespace Zuvivi.Creatures;

/// <summary>A thing on the board that walks about by itself: a creature or an enemy.</summary>
public partial class Being : DrawnObject
{
    public const float k_attackPositionTolerance = 0.5f;

    private const float UseRange = 0.4f;
    private const int TriesForOpenWay = 12;

    // A little behind, so that the work stays in view, and far enough aside for the face.
    private static readonly Vector2 rightOfItem = Vector2.Normalize(new Vector2(7, 1));
    private static readonly Vector2 leftOfItem = rightOfItem with { X = -rightOfItem.X };

    public Timer m_idleTimer = new(1.5f, 3);
    public BeingSubState_UseObjectStateID BeingSubState_UseObjectState;
    public BeingSubState_DropItemID BeingSubState_DropItemState;
    public BeingSubState_InteractWithCellID BeingSubState_InteractingWithCellState;
    public BeingSubstate_InBattleID BeingSubstate_InBattleState;
    public AutonomyLevelID AutonomyLevel;
    public MetaCell? m_metaCellToTravelTo;
    public Cell? m_targetCell;
    public Vector2 m_travelDestination;
    public DrawnObject? m_actionTarget;
    public DrawnObject? m_carryObject;
    public Timer m_usageTimer = new(1f);
    public Component_RotatesWithMovement? FlipController;
    public Vector2 m_attackPositionOffsetFromTarget = new(-2, 0);
    public DrawnObject? m_beingHomeObject;
    public Component_MonsterHome? HomeCurrentlyInside;

    public BeingDefinition? BeingDef => Definition as BeingDefinition;

    public DrawnObject? ActionTarget => m_actionTarget.OrNone();

    /// <summary>The target is gone, or merges while its harvest can run out.</summary>
    public bool BadActionTarget =>
        !m_actionTarget.Exists()
        || m_actionTarget.Definition is { HarvestIsExhaustible: true }
            && m_actionTarget.State is MatchStateID.Matching or MatchStateID.ReservedForMatch;

    public bool IsOverDeadTile => Board.Instance?.GetCell(X, Y) is { Dead: true };

    /// <summary>Beings never sleep between frames as idle items do.</summary>
    public override void WakeUp() { }

    public override void Sleep() { }

    /// <summary>Cancels its current action.</summary>
    public virtual void SetToIdle()
    {
        m_actionTarget = null;
        BeingSubState_UseObjectState = BeingSubState_UseObjectStateID.NONE;
        BeingSubState_DropItemState = BeingSubState_DropItemID.NONE;
        BeingSubState_InteractingWithCellState = BeingSubState_InteractWithCellID.NONE;
        BeingSubstate_InBattleState = BeingSubstate_InBattleID.NONE;
        m_metaCellToTravelTo = null;
        m_targetCell = null;
        m_endOfTurns = null;
        m_idleTimer.Reset();
        DetachProgressBar();
    }

    public virtual void SetToWander()
    {
        SetToIdle();
        BeingSubState_DropItemState = BeingSubState_DropItemID.PausingToThink;
    }

    /// <summary>One frame of wandering: a rest, then a walk to anywhere.</summary>
    public void BeingUpdate_Wander()
    {
        switch (BeingSubState_DropItemState)
        {
            case BeingSubState_DropItemID.JustArrived:
                SetToIdle();
                break;
            case BeingSubState_DropItemID.EnRoute:
                float speed =
                    (BeingDef?.WalkSpeed ?? 0)
                    * BeingDefinition.k_WanderSpeedFactor
                    * (1 + BuffImproveManager.Instance.GetBuffValue(BuffImproveID.Zuvivi_Move_Speed));
                if (Vector2.Distance(Position2D, m_travelDestination) < Session.Clock.FrameTime * speed)
                {
                    SetRootPosition(m_travelDestination);
                    BeingSubState_DropItemState = BeingSubState_DropItemID.JustArrived;
                }
                else
                {
                    WalkToward(m_travelDestination, speed);
                }
                break;
            case BeingSubState_DropItemID.PausingToThink:
                if (!m_idleTimer.Done)
                    m_idleTimer.Update(Session.Clock.FrameTime);
                if (!m_idleTimer.Done)
                    break;
                m_travelDestination = ChoosePlaceToStrollTo(Board.Instance!);
                BeingSubState_DropItemState = BeingSubState_DropItemID.EnRoute;
                break;
        }
    }

    // Rather one with neither fog nor water on the way.
    private Vector2 ChoosePlaceToStrollTo(Board board)
    {
        var place = board.GetRandomPointByLivingCell();
        for (int i = 1; i < TriesForOpenWay && !board.IsWayOpen(Position2D, place); i++)
            place = board.GetRandomPointByLivingCell();
        return place;
    }

    /// <summary>One frame of walking to the item that it will use. It stops beside it, so that both can be seen.</summary>
    public void Update_EnRoute(float moveSpeed, float range = UseRange)
    {
        var target = m_actionTarget!.Position2D;
        var place = target + range * (X < target.X ? leftOfItem : rightOfItem);
        if (Vector2.Distance(Position2D, place) < Session.Clock.FrameTime * moveSpeed)
            BeingSubState_UseObjectState = BeingSubState_UseObjectStateID.JustArrivedAtObject;
        else
            WalkToward(place, moveSpeed);
    }

    /// <summary>One frame of walking to the cell that it will work on.</summary>
    public void Update_InteractWithCell_EnRoute(float interactionRange, float speed)
    {
        var center = m_targetCell!.Center;
        float distance = Vector2.Distance(Position2D, center);
        WalkToward(center, speed);
        if (distance < Session.Clock.FrameTime * speed + interactionRange)
            BeingSubState_InteractingWithCellState = BeingSubState_InteractWithCellID.JustArrived;
    }

    public void EnableFlipController() => FlipController.SetEnable(true);

    public void DisableFlipController() => FlipController.SetEnable(false);

    /// <summary>Looks at an item wherever it goes.</summary>
    public void SetFlipTarget(DrawnObject? target)
    {
        if (FlipController.Exists() && target.Exists() && target.Verify())
            FlipController.FlipTarget = target;
    }

    public void ClearFlipTarget()
    {
        if (FlipController.Exists())
            FlipController.FlipTarget = null;
    }

    /// <summary>A carried item is dropped when the being is destroyed, unless the being is sent home, which takes it along.</summary>
    public override void DestroyDrawnObject(DeathReasonID reason)
    {
        if (reason != DeathReasonID.UnSummoned && !IsIcon)
            TryForceDropCarriedItem(destroyItemIfThereIsNoRoom: true);
        base.DestroyDrawnObject(reason);
    }

    protected override void OnCreated()
    {
        FlipController = Get<Component_RotatesWithMovement>();
        base.OnCreated();
    }

    protected override void OnDestroyed()
    {
        if (!Game.IsChangingScenes && !Game.IsShuttingDown)
            TryForceDropCarriedItem(destroyItemIfThereIsNoRoom: true);
        base.OnDestroyed();
    }
}
