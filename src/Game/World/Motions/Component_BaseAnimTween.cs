/*
 * Starts an item's idle motion again whenever the item has come to rest. OnFrame asks IsAnimating:
 * while something moves, it only sees to the shakes; otherwise it runs down m_delayTimer, then
 * counts still frames and calls StartAnim. The bobbing tween runs on Object, the turn is started
 * on the owner, and the shakes act on the owner's m_localPositionAnimTarget. StartAnim, StopAnim
 * and GetMovementBounds all go through SetUp first, so they may be called before OnCreated.
 */
namespace Zuvivi.Worlds;

/// <summary>Lets a board item bob and turn gently while nothing else moves it.</summary>
public sealed partial class Component_BaseAnimTween : IdleTween
{
    private const int k_replayAnimFrameTimeout = 5;
    private const float FixedDelay = 3;
    private const float RootScaleOfTemplates = 540;
    private const string Move = "BaseAnimTweenMove";
    private const string Turn = "BaseAnimTweenRotate";
    private const string Jitter = "BaseJitter";

    private Timer? m_delayTimer;
    private Timer? m_jitterTimer;
    private DrawnObject? m_owner;
    private bool m_setupComplete;
    private bool m_jitterReady;
    private int m_numFramesWithNoAnim;

    [Authored]
    public Vector2 m_jitterAmount { get; set; }

    /// <summary>Least and most seconds between two shakes.</summary>
    [Authored]
    public Vector2 m_jitterDelayRange { get; set; }

    /// <summary>It has begun at least once.</summary>
    public bool IsStartAnim { get; private set; }

    public void TakeMovementScaleFromRoot() => m_pullOverallMovementScaleFactorFromRoot = true;

    public override void StartAnim()
    {
        if (!SetUp() || m_owner.OrNone() is not { } owner)
            return;
        if (m_TweenPosX != 0 || m_TweenPosY != 0)
        {
            // With the flag set, distances follow the root's size and the time doubles. A root
            // scale of 270 gives 270 / 540 = 0.5, so an m_TweenPosX of 10 moves the item by 5 in
            // twice m_animTimePos.
            var (factor, time) = m_pullOverallMovementScaleFactorFromRoot
                ? (owner.Root.LocalScale.X / RootScaleOfTemplates, 2 * m_animTimePos)
                : (1, m_animTimePos);
            Tween.MoveTo(Object, Move, true, time, factor * m_TweenPosX, factor * m_TweenPosY, TweenLoop.PingPong, m_PosEase);
        }
        if (m_TweenRot != 0)
            Tween.RotateTo(owner, Turn, m_animTimeRot, m_TweenRot, m_RotLoop, m_RotEase);
        if (m_jitterAmount != default)
        {
            // The timer is made once and kept, so a later change of m_jitterDelayRange has no
            // effect on it.
            m_jitterTimer ??= new Timer(m_jitterDelayRange.X, m_jitterDelayRange.Y);
            m_jitterReady = true;
        }
        m_delayTimer!.Reset();
        IsStartAnim = true;
    }

    public override void StopAnim()
    {
        if (!SetUp())
            return;
        Tweener.Stop(Object, Move);
        Tweener.Stop(Object, Turn);
        // IsAnimating counts an armed shake as motion, so this must be cleared or OnFrame would
        // never get to the delay and the restart.
        m_jitterReady = false;
        if (m_jitterAmount != default)
            Tweener.Stop(m_owner.OrNone()?.m_localPositionAnimTarget, Jitter);
        m_delayTimer!.Reset();
    }

    /// <summary>Where the idle motion can take the item.</summary>
    public UberBounds? GetMovementBounds()
    {
        if (!SetUp() || m_owner.OrNone() is not { } owner)
            return null;
        var at = owner.m_originalPosition;
        return MovementAround(at.X, at.Y);
    }

    protected override void OnCreated() => SetUp();

    protected override void OnFrame()
    {
        if (!IsAnimEnabled || m_owner.OrNone() is not { } owner)
            return;
        if (IsAnimating(owner))
        {
            m_numFramesWithNoAnim = 0;
            UpdateJitter(owner);
        }
        else if (m_delayTimer!.Going)
        {
            m_delayTimer.Update(Session.Clock.FrameTime);
        }
        else if (++m_numFramesWithNoAnim >= k_replayAnimFrameTimeout)
        {
            // Reached on the fifth still frame after the delay has run out. A single moving frame
            // sets the count back to 0, so a brief gap between two other motions doesn't start the
            // idle one.
            StartAnim();
        }
    }

    private bool SetUp()
    {
        // The work is done once. Later calls only tell whether the component is still there, which
        // is false after a first call that found no owner.
        if (m_setupComplete)
            return !IsDestroyed;
        m_setupComplete = true;
        m_owner = Get<DrawnObject>();
        if (m_owner is null)
        {
            MyDebug.LogErrorSp(
                $"Tried to add a Component_BaseAnimTween to a non-DrawnObject: {Object.Name}{(Object.Parent is { } parent ? $"[Parent: {parent.Name}]" : "")}"
            );
            Destroy();
            return false;
        }
        // Without a random maximum the wait is the fixed 3 seconds. StartAnim and StopAnim rely on
        // this timer being set once SetUp has returned true.
        m_delayTimer = m_randomAnimDelayMax > 0 ? new Timer(0, m_randomAnimDelayMax) : new Timer(FixedDelay);
        // An endless turn needs an even speed, as any other easing would show a change of pace at
        // each new round.
        if (m_RotLoop == TweenLoop.Loop)
            m_RotEase = EaseKind.Linear;
        return true;
    }

    /// <summary>
    /// Any one sign of motion is enough: armed shakes, even in the wait between two of them, an
    /// owner away from its original transform, or a tween on either object.
    /// </summary>
    private bool IsAnimating(DrawnObject? owner) =>
        owner is not null
        && (
            m_jitterReady && m_jitterTimer is not null
            || !owner.AtOriginalLocalTransform
            || Tweener.IsRunning(Object)
            || Tweener.IsRunning(owner.m_localPositionAnimTarget)
        );

    private void UpdateJitter(DrawnObject owner)
    {
        if (m_jitterTimer is null || !m_jitterTimer.IsUpdateDone(Session.Clock.FrameTime))
            return;
        if (owner.m_localPositionAnimTarget.OrNone() is { } part)
            Tween.ShakePosition(part, Jitter, m_jitterAmount.X, m_jitterAmount.Y);
        m_jitterTimer.Reset();
    }
}
