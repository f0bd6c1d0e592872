/*
 * Holds the state that a being's actions share: the step each action has reached, its targets, the
 * carried item and the timers. The methods marked Pending have empty bodies or return a fixed
 * answer, and the virtual ones can be overridden by a kind of being.
 */
namespace Zuvivi.Creatures;

/// <summary>A thing on the board that walks about by itself: a creature or an enemy.</summary>
public partial class Being : DrawnObject
{
    /// <summary>
    /// How near to its chosen place an attacker must be to count as arrived; exactly 0.5 still
    /// counts.
    /// </summary>
    public const float k_attackPositionTolerance = 0.5f;

    public Timer? m_idleTimer;
    public BeingSubState_UseObjectStateID BeingSubState_UseObjectState;
    /// <summary>
    /// Wandering steps through these values too, so a being can't wander and bring an item away at
    /// the same time.
    /// </summary>
    public BeingSubState_DropItemID BeingSubState_DropItemState;
    public BeingSubState_InteractWithCellID BeingSubState_InteractingWithCellState;
    public BeingSubstate_InBattleID BeingSubstate_InBattleState;
    public AutonomyLevelID AutonomyLevel;
    /// <summary>
    /// Where the carried item shall go. Null sends a travelling carrier back to thinking.
    /// </summary>
    public MetaCell? m_metaCellToTravelTo;
    public Cell? m_targetCell;
    public Vector2 m_travelDestination;
    public DrawnObject? m_actionTarget;
    public DrawnObject? m_carryObject;
    public Timer? m_usageTimer;
    public Component_RotatesWithMovement? FlipController;
    /// <summary>
    /// Added to the target's position to get the attacker's place. Until another is chosen, that is
    /// 2 to the left: a target at (5, 3) gives (3, 3).
    /// </summary>
    public Vector2 m_attackPositionOffsetFromTarget = new(-2, 0);
    public DrawnObject? m_beingHomeObject;
    public Component_MonsterHome? HomeCurrentlyInside;

    /// <summary>
    /// Null when there is no definition or it is of another type; the walking code then takes a
    /// speed of 0, which leaves the being where it stands.
    /// </summary>
    public BeingDefinition? BeingDef => Definition as BeingDefinition;

    public DrawnObject? ActionTarget => m_actionTarget;

    [Pending] public virtual void SetToIdle() { }
    [Pending] public virtual void CarryAndDrop(DrawnObject item) { }
    [Pending] public virtual void JustDroppedCarryItem(DrawnObject item, bool forcedByPlayer) { }
    [Pending] public virtual void SetToWander() { }
    [Pending] public void BeingUpdate_Wander() { }
    [Pending] public void BeingUpdate_DropItem() { }
    [Pending] public void Update_EnRoute(float moveSpeed, float range = 0.4f) { }
    [Pending] public void Update_InteractWithCell_EnRoute(float interactionRange, float speed) { }
    [Pending] public void ChooseDesiredAttackPosition() { }
    [Pending] public void BeingUpdate_Attack_GetIntoPosition(DrawnObject target, float speed) { }
    [Pending] public void BeingUpdate_Attack_JustArrivedAtTarget() { }
    [Pending] public void BeingUpdate_Attack_Attacking(float maxSpeed) { }
    [Pending] public void MaintainAttackPosition(float maxSpeed) { }
    [Pending] public void DropCarriedItemNow(bool forcedByPlayer) { }
    [Pending] public bool TryForceDropCarriedItem(bool destroyItemIfThereIsNoRoom) => false;
    [Pending] public void DestroyCarryObjectWhileCarried() { }
    [Pending] public bool BadActionTarget => true;
    [Pending] public bool IsOverDeadTile => false;
    [Pending] public void EnableFlipController() { }
    [Pending] public void DisableFlipController() { }
    [Pending] public void SetFlipTarget(DrawnObject target) { }
    [Pending] public void ClearFlipTarget() { }
}
