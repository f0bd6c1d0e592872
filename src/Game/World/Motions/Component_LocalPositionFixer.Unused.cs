/*
 * Clamps the local position of the owner's m_localPositionAnimTarget to the bounds that the
 * Component_BaseAnimTween on the same object reports. The bounds are asked for after a wait of
 * five frames, and OnFrame applies them from then on. If the tween or the target is missing, the
 * component destroys itself.
 */
namespace Zuvivi.Worlds;

/// <summary>Keeps an item's idle motion where it belongs.</summary>
public sealed class Component_LocalPositionFixer : Component
{
    private const int FramesToWait = 5;

    private SceneObject? m_localPositionAnimTarget;
    private Component_BaseAnimTween? m_baseTween;
    private UberBounds? m_allowedTweenMovementBounds;
    private int m_frameDelay = FramesToWait;

    protected override void OnStarted()
    {
        m_baseTween = Get<Component_BaseAnimTween>();
        m_localPositionAnimTarget = Get<DrawnObject>()?.m_localPositionAnimTarget;
        if (m_baseTween is null || m_localPositionAnimTarget is null)
            Destroy();
    }

    protected override void OnFrame()
    {
        if (m_localPositionAnimTarget.OrNone() is not { } target || m_baseTween.OrNone() is not { } tween)
        {
            Destroy();
            return;
        }
        if (m_frameDelay > 0)
        {
            if (--m_frameDelay > 0)
                return;
            // Once obtained, the bounds are kept, so later changes to the tween's amounts don't
            // alter them. A null answer starts another wait of five frames.
            m_allowedTweenMovementBounds = tween.GetMovementBounds();
            if (m_allowedTweenMovementBounds is null)
                m_frameDelay = FramesToWait;
        }
        if (m_allowedTweenMovementBounds is not { } allowed)
            return;
        var at = target.LocalPosition;
        var kept = new Vector3(Math.Clamp(at.X, allowed.Left, allowed.Right), Math.Clamp(at.Y, allowed.Bottom, allowed.Top), at.Z);
        if (kept != at)
            target.LocalPosition = kept;
    }
}
