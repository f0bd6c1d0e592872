/*
 * Adds each fade's authored length to its delay, and tells from the delay timers, which are null
 * until Init, whether a fade waits first.
 */
namespace Zuvivi.Ui;

// The game itself doesn't call these.
public sealed partial class Component_UITransition
{
    public float TotalTransTime => TotalTransInTime + TotalTransOutTime;

    public float TotalTransInTime => m_transInSeconds + m_delayTransInBySeconds;

    public float TotalTransOutTime => m_transOutSeconds + m_delayTransOutBySeconds;

    public bool UseDelay_TransitionIn => m_delayBeforeTransitionIn is not null;

    public bool UseDelay_TransitionOut => m_delayBeforeTransitionOut is not null;
}
