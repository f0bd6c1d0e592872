/*
 * Places an item by its root and puts its local transform back after an animation. The four
 * SetRootPosition overloads lead into one, which checks the point and writes it, so that check
 * covers them all. RestoreLocalPositionScaleRotation uses the values that OnCreated recorded and
 * must therefore run after it. The remaining methods leave the item where it is and return false
 * or zero.
 */
namespace Zuvivi.Items;

public partial class DrawnObject
{
    [Pending] public void TrySwitchToSwooping() { }
    [Pending] public void SetCurSpeed2Slow() { }
    [Pending] public void SwoopOffGridTo(float worldX, float worldY, bool showGreenArrow, bool userDirected) { }
    [Pending] public void SwoopToCell_ForceComplete() { }
    [Pending] public bool SwoopToCell_IsCloseEnoughToForceComplete() => false;
    [Pending] public float GetProperZDepth() => 0;
    /// <summary>
    /// Keeps the present depth: at Z = -2, a call with (3, 4) moves the root to (3, 4, -2).
    /// </summary>
    public void SetRootPosition(float x, float y) => SetRootPosition(x, y, Z);

    public void SetRootPosition(Vector2 point) => SetRootPosition(point.X, point.Y);

    /// <summary>
    /// The only overload that writes. New ways to set the root should go through here, so that
    /// infinite and NaN coordinates still meet the check.
    /// </summary>
    public void SetRootPosition(Vector3 point) => m_root.Position = Globals.InfinityAndNaNCheck(point);

    public void SetRootPosition(float x, float y, float z) => SetRootPosition(new Vector3(x, y, z));

    [Pending] public void SetLocalRootPosition(Vector2 point) { }
    [Pending] public void SetLocalRootPosition(float x, float y, float z) { }
    [Pending] public void SetLocalPosition(float x, float y) { }
    [Pending] public void SetLocalPosition(float x, float y, float z) { }
    [Pending] public void SetDrawnPosition(Vector2 point) { }
    [Pending] public void MoveRootPosition(Vector2 delta) { }
    [Pending] public void MoveRootPositionAtSpeedInDirection(Vector2 direction, float speed) { }
    [Pending] public void MoveRootTowardAtSpeed(Vector2 point, float speed) { }
    [Pending] public void MoveRootToward_WithRubberBand(Vector2 point, float ratio, float maxSpeed) { }
    [Pending] public void MoveOffGridObjInBoundsIfNeeded() { }
    [Pending] public void SetLocalScaleToXOnLargestSide(float size) { }
    /// <summary>
    /// Leaves the root alone, so the item stays at its place on the board while scale, rotation and
    /// animation offset go back.
    /// </summary>
    public void RestoreLocalPositionScaleRotation()
    {
        // Uses the resting scale, not m_originalScale; the two are equal after OnCreated but are
        // separate fields.
        Object.LocalScale = m_restingScale;
        Object.LocalRotation = m_originalRotation;
        // The target exists only once OnCreated has run, and may be gone again; scale and rotation
        // are restored even then.
        if (m_localPositionAnimTarget.Exists())
            m_localPositionAnimTarget.LocalPosition = m_originalPosition;
    }

    [Pending] public void Tween_MoveTo_Root_OnCompleteCallback() { }
    [Pending] public void TweenRotateByOnCompleteCallback(string animationName) { }
    [Pending] public void TweenBuildOnUpdateCallback(string animationName) { }
    [Pending] public void RestoreLocalRotation() { }
    [Pending] public void RestoreLocalScale() { }
    [Pending] public void ScaleRestingScale(float factor) { }
    [Pending] public bool Intersects(DrawnObject other) => false;
}
