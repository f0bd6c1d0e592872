/*
 * Starts its tweens when the optional random delay is over, and m_animationPlaying then keeps
 * OnFrame from starting them again. Move, turn and pulse share one tween name, so a single Stop
 * ends them all. StartAnim saves the pose in rest, and OnDisabled goes back to it. After StopAnim,
 * OnFrame starts anew once the delay has passed, as long as IsAnimEnabled holds.
 */
namespace Zuvivi.Worlds;

/// <summary>Lets any object bob, turn or pulse for as long as it shows.</summary>
public sealed class Component_SceneObjBaseAnimTween : IdleTween
{
    private const string Motion = "BaseAnimTween";

    private Timer? m_delayTimer;
    private bool m_animationPlaying;
    private bool m_setupComplete;
    private (Vector3 Position, Vector3 Angles, Vector3 Scale) rest;

    [Authored]
    public float m_animTimeScale { get; set; } = 1;

    /// <summary>A factor; 0 for no pulse.</summary>
    [Authored]
    public float m_TweenScale { get; set; }

    public override void StartAnim()
    {
        SetUp();
        m_animationPlaying = true;
        // Must be read before the tweens begin, as they move the object relative to this pose.
        // Calling StartAnim during a motion would save a displaced pose as the new rest.
        rest = (Object.LocalPosition, Object.LocalAngles, Object.LocalScale);
        float factor = m_pullOverallMovementScaleFactorFromRoot ? Object.LocalScale.X : 1;
        if (m_TweenPosX != 0 || m_TweenPosY != 0)
            Tween.MoveBy(Object, Motion, m_animTimePos, factor * m_TweenPosX, factor * m_TweenPosY, TweenLoop.PingPong, m_PosEase);
        if (m_TweenRot != 0)
            Tween.RotateBy(Object, Motion, m_animTimeRot, m_TweenRot, m_RotLoop, m_RotEase);
        if (m_TweenScale != 0)
            Tween.ScaleBy(Object, Motion, m_animTimeScale, m_TweenScale, TweenLoop.PingPong, EaseKind.QuadInOut);
        m_delayTimer?.Reset();
    }

    public override void StopAnim()
    {
        SetUp();
        m_animationPlaying = false;
        Tweener.Stop(Object, Motion);
        m_delayTimer?.Reset();
    }

    public UberBounds GetMovementBounds() => MovementAround(LocalPosition.X, LocalPosition.Y);

    // It may end in the middle of a motion. From there the next one would lead further and further away.
    protected override void OnDisabled()
    {
        // Before the first start, rest is all zeros, scale included, and writing it back would
        // shrink the object to nothing.
        if (!m_animationPlaying)
            return;
        // The tweens have to end first, or they could write over the restored pose.
        StopAnim();
        (Object.LocalPosition, Object.LocalAngles, Object.LocalScale) = rest;
    }

    protected override void OnFrame()
    {
        if (!IsAnimEnabled)
            return;
        SetUp();
        if (m_delayTimer is { Going: true })
            m_delayTimer.Update(Session.Clock.FrameTime);
        else if (!m_animationPlaying)
            StartAnim();
    }

    private void SetUp()
    {
        if (m_setupComplete)
            return;
        m_setupComplete = true;
        if (m_randomAnimDelayMax > 0)
            m_delayTimer = new Timer(0, m_randomAnimDelayMax);
        // Even speed hides the seam between two rounds of an endless turn.
        if (m_RotLoop == TweenLoop.Loop)
            m_RotEase = EaseKind.Linear;
    }
}
