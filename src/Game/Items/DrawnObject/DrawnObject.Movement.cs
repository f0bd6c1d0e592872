/*
 * Moves an item's root about the board and puts its picture back to its resting pose. The world
 * setters end in the Vector3 overload, which checks the numbers and skips a root that no longer
 * exists; relative moves add a step to Position2D and take the same way. Steps at a speed are
 * multiplied by the frame time, so they suit one call per frame. The Restore methods write below
 * the root and leave the place on the board as it is.
 */
namespace Zuvivi.Items;

// Positioning an item. The root holds the position; its children only animate.
public partial class DrawnObject
{
    /// <summary>
    /// A way shorter than this has no direction, which keeps Direction from dividing by a length of
    /// zero.
    /// </summary>
    private const float NoWay = 0.00001f;

    public void SetRootPosition(float x, float y) => SetRootPosition(x, y, Z);

    public void SetRootPosition(Vector2 point) => SetRootPosition(point.X, point.Y);

    public void SetRootPosition(float x, float y, float z) => SetRootPosition(new Vector3(x, y, z));

    public void SetRootPosition(Vector3 point)
    {
        if (m_root.Exists())
            m_root.Position = Globals.InfinityAndNaNCheck(point);
    }

    public void SetLocalRootPosition(Vector2 point) => SetLocalRootPosition(point.X, point.Y, m_root.LocalPosition.Z);

    public void SetLocalRootPosition(float x, float y, float z) => m_root.LocalPosition = new Vector3(x, y, z);

    public void SetLocalPosition(float x, float y) => SetLocalPosition(x, y, Z);

    public void SetLocalPosition(float x, float y, float z)
    {
        if (m_localPositionAnimTarget.Exists())
            m_localPositionAnimTarget.LocalPosition = new Vector3(x, y, z);
    }

    /// <summary>Moves the item so that what is drawn lies on a point.</summary>
    public void SetDrawnPosition(Vector2 point) => SetRootPosition(point - Globals.Vec2(Shift));

    public void MoveRootPosition(Vector2 delta) => SetRootPosition(Position2D + delta);

    /// <summary>
    /// The direction is cut to length 1, so only speed and frame time decide the step: speed 3 with
    /// a frame time of 0.02 moves 0.06.
    /// </summary>
    public void MoveRootPositionAtSpeedInDirection(Vector2 direction, float speed) =>
        MoveRootPosition(Direction(direction) * (Session.Clock.FrameTime * speed));

    public void MoveRootTowardAtSpeed(Vector2 point, float speed) => MoveRootPositionAtSpeedInDirection(point - Position2D, speed);

    /// <summary>Moves a fraction of the distance, limited to a maximum speed.</summary>
    public void MoveRootToward_WithRubberBand(Vector2 point, float ratio, float maxSpeed)
    {
        // With 10 to go, ratio 0.5, maxSpeed 20 and frame time 0.1, the step is 5 but longest is
        // 2, so it is scaled by 0.4 to 2.
        var step = (point - Position2D) * ratio;
        float longest = maxSpeed * Session.Clock.FrameTime, length = step.Length();
        MoveRootPosition(length > longest ? step * (longest / length) : step);
    }

    /// <summary>What lies off the grid and off the board comes back to it.</summary>
    public void MoveOffGridObjInBoundsIfNeeded()
    {
        // Tested at depth 0, so the item's own Z has no say in whether it is on the board.
        if (RequiresCellPlacement || Board.Instance is not { } board || board.m_bounds.Contains(new Vector3(Position2D, 0)))
            return;
        var (low, high) = (board.m_bounds.Min, board.m_bounds.Max);
        SetRootPosition(Globals.Random(low.X, high.X), Globals.Random(low.Y, high.Y));
    }

    public void SetLocalScaleToXOnLargestSide(float size) => Globals.SetLocalScaleToXOnLargestSide(Object, size);

    public void RestoreLocalPositionScaleRotation()
    {
        RestoreLocalScale();
        RestoreLocalRotation();
        if (m_localPositionAnimTarget.Exists())
            m_localPositionAnimTarget.LocalPosition = m_originalPosition;
    }

    public void RestoreLocalRotation() => Object.LocalRotation = m_originalRotation;

    /// <summary>
    /// Returns to the resting scale, which ScaleRestingScale may have changed since, and not to
    /// m_originalScale.
    /// </summary>
    public void RestoreLocalScale() => Object.LocalScale = m_restingScale;

    public void ScaleRestingScale(float factor) => m_restingScale *= factor;

    public bool Intersects(DrawnObject other) => Drawn.Intersects(other.Drawn);

    private static Vector2 Direction(Vector2 way) => way.Length() is var length && length < NoWay ? default : way / length;
}
