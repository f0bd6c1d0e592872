/*
 * Repeats a shake on m_owner each time m_jitterTimer runs out. StartAnim only arms it through
 * m_jitterReady; OnFrame then calls StartAnimImmidieatly, which shakes and restarts the wait.
 * Stopping disarms it, and FinishStop ends the tween and puts the owner back. The flag startAnim
 * records that a shake has been started and still needs that clean-up.
 */
namespace Zuvivi.Worlds;

/// <summary>Shakes an object a little, again and again, with a random wait between.</summary>
public sealed class Component_UI_ShakeAnim : Component
{
    private const string Jitter = "BaseJitter";

    [Authored]
    internal Vector2 m_jitterAmount;

    /// <summary>The shortest and the longest wait, in seconds.</summary>
    [Authored]
    internal Vector2 m_jitterDelayRange;

    [Authored]
    internal SceneObject? m_owner;

    [Authored]
    internal bool m_enabled = true;

    private Timer? m_jitterTimer;
    private bool m_jitterReady;
    private bool startAnim;
    private Vector3 m_originalPosition;

    /// <summary>
    /// Compares the squared length, so amounts shorter than 0.00001 count as none.
    /// </summary>
    private bool HasAmount => m_jitterAmount.LengthSquared() >= 1e-10f;

    [Authored]
    public void StartAnim()
    {
        if (m_jitterReady || !HasAmount)
            return;
        // OnFrame does nothing without a timer, so repeated shakes need a range whose first value
        // is below its second.
        if (m_jitterTimer is null && m_jitterDelayRange.X < m_jitterDelayRange.Y)
            m_jitterTimer = new Timer(m_jitterDelayRange.X, m_jitterDelayRange.Y);
        m_jitterReady = true;
    }

    /// <summary>One shake at once.</summary>
    [Authored]
    public void StartAnimImmidieatly()
    {
        if (m_owner.Exists())
            Tween.ShakePosition(m_owner, Jitter, m_jitterAmount.X, m_jitterAmount.Y);
        m_jitterTimer?.Reset();
        startAnim = true;
    }

    /// <summary>Ends the shaking, at once or after the shake that runs.</summary>
    public void StopJitter(bool immediately)
    {
        // Unless the stop is immediate, the clean-up is left to OnFrame, which does it when the
        // current wait ends, provided m_enabled is still set.
        m_jitterReady = false;
        if (immediately)
            FinishStop();
    }

    public void StopAnim(bool immediately = false) => StopJitter(immediately);

    public void EnableAnim()
    {
        m_enabled = true;
        StartAnim();
    }

    public void DisableAnim(bool immediately = false)
    {
        if (!m_enabled)
            return;
        StopJitter(immediately);
        m_enabled = false;
    }

    protected override void OnCreated()
    {
        // Read once in world space; each FinishStop puts the owner back here.
        if (m_owner.Exists())
            m_originalPosition = m_owner.Position;
    }

    protected override void OnFrame()
    {
        // The timer advances only when the checks before it pass, so a disabled component holds
        // its wait where it was.
        if (!m_enabled || m_jitterTimer is null || !m_jitterTimer.IsUpdateDone(Session.Clock.FrameTime))
            return;
        if (m_jitterReady)
            StartAnimImmidieatly();
        else if (startAnim)
            FinishStop();
    }

    private void FinishStop()
    {
        if (HasAmount)
            Tweener.Stop(m_owner, Jitter);
        if (m_owner.Exists())
            m_owner.Position = m_originalPosition;
        startAnim = false;
    }
}
