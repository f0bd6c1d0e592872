namespace Zuvivi.Foundation;

/// <summary>How something moves while nothing else moves it.</summary>
public abstract class IdleTween : Component
{
    /// <summary>Seconds that it may wait at most before it begins; 0 for always the same.</summary>
    [Authored]
    public float m_randomAnimDelayMax { get; set; }

    [Authored]
    public float m_animTimePos { get; set; } = 1;

    [Authored]
    public float m_TweenPosX { get; set; }

    [Authored]
    public float m_TweenPosY { get; set; }

    [Authored]
    public EaseKind m_PosEase { get; set; } = EaseKind.QuadInOut;

    [Authored]
    public float m_animTimeRot { get; set; } = 1;

    [Authored]
    public float m_TweenRot { get; set; }

    [Authored]
    public TweenLoop m_RotLoop { get; set; } = TweenLoop.PingPong;

    [Authored]
    public EaseKind m_RotEase { get; set; } = EaseKind.QuadInOut;

    [Authored]
    public bool m_pullOverallMovementScaleFactorFromRoot { get; set; }

    protected bool IsAnimEnabled { get; private set; } = true;

    public abstract void StartAnim();

    public abstract void StopAnim();

    public void EnableAnim() => IsAnimEnabled = true;

    public void DisableAnim()
    {
        if (!IsAnimEnabled)
            return;
        StopAnim();
        IsAnimEnabled = false;
    }

    protected UberBounds MovementAround(float x, float y) =>
        new(x + Math.Min(0, m_TweenPosX), x + Math.Max(0, m_TweenPosX), y + Math.Min(0, m_TweenPosY), y + Math.Max(0, m_TweenPosY));
}
