/*
 * Moves an attacker to a place beside its target and keeps it there. ChooseDesiredAttackPosition
 * stores an offset, BeingUpdate_Attack_GetIntoPosition walks to it, and after one step in
 * JustArrivedAtTarget the being goes on to Attacking, where MaintainAttackPosition follows the
 * target. The offset is added to the target's current position each time, so the place moves along
 * with it.
 */
namespace Zuvivi.Creatures;

// Where a being stands while it fights something.
public partial class Being
{
    private const float ShareOfWayPerFrame = 0.5f;
    private const float HeightOfRange = 0.33f;

    /// <summary>Takes a place at one of the target's sides that lies on the board.</summary>
    public void ChooseDesiredAttackPosition()
    {
        // Without a range or a target the former offset stays in use.
        if (Definition?.AttackDistanceRange is not { Max: > 0 } range || !m_actionTarget.Exists())
            return;
        float distance = range.Random();
        // Taken before distance gets its random sign, so that the bound for the height is
        // positive: a distance of 3 gives 0.99.
        float height = Globals.RandomSignFlip(Globals.Random(HeightOfRange * distance));
        distance = Globals.RandomSignFlip(distance);
        var offset = new Vector2(distance, height);
        // Off the board, the offset is mirrored to the other side: (2, 0.5) becomes (-2, 0.5).
        m_attackPositionOffsetFromTarget = Board.Instance!.InBounds_WorldSpace(
            m_actionTarget.Position2D + offset,
            alsoCheckForNullInternalCells: false
        )
            ? offset
            : offset with
            {
                X = -distance,
            };
    }

    public void BeingUpdate_Attack_GetIntoPosition(DrawnObject target, float speed)
    {
        var place = target.Position2D + m_attackPositionOffsetFromTarget;
        if (Vector2.Distance(Position2D, place) <= k_attackPositionTolerance)
            BeingSubstate_InBattleState = BeingSubstate_InBattleID.JustArrivedAtTarget;
        else
            WalkToward(place, speed);
    }

    public void BeingUpdate_Attack_JustArrivedAtTarget() => BeingSubstate_InBattleState = BeingSubstate_InBattleID.Attacking;

    public void BeingUpdate_Attack_Attacking(float maxSpeed) => MaintainAttackPosition(maxSpeed);

    /// <summary>Keeps its place beside a target that moves.</summary>
    public void MaintainAttackPosition(float maxSpeed)
    {
        if (m_actionTarget.Exists())
            MoveRootToward_WithRubberBand(m_actionTarget.Position2D + m_attackPositionOffsetFromTarget, ShareOfWayPerFrame, maxSpeed);
    }
}
