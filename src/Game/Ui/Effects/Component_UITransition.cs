/*
 * Drives the alpha of the widget on the same object as a state machine. Show and Hide run Init on
 * first use, then pick the next m_state from the current one and set its timer. OnFrame moves that
 * timer on, writes the alpha and enters the state that follows. A full round goes from FullyHidden
 * through an optional delay and TransitionIn to FullyVisible, then through an optional delay and
 * TransitionOut back to FullyHidden, where the object is switched off until the next Show.
 */
using static Zuvivi.Ui.UIStateTransitionID;

namespace Zuvivi.Ui;

/// <summary>Fades a group of widgets in and out. A fade can be reversed midway.</summary>
public sealed partial class Component_UITransition : Component
{
    /// <summary>
    /// Null when its delay is zero or less; Show then starts the fade directly.
    /// </summary>
    private Timer? m_delayBeforeTransitionIn;
    private Timer? m_delayBeforeTransitionOut;
    private Timer m_transitionInTime = null!;
    private Timer m_transitionOutTime = null!;
    private Widget? UI_Container;
    private bool m_initialized;

    [Authored]
    public float m_transInSeconds { get; set; } = 0.05f;

    [Authored]
    public float m_delayTransInBySeconds { get; set; }

    [Authored]
    public float m_transOutSeconds { get; set; } = 0.05f;

    [Authored]
    public float m_delayTransOutBySeconds { get; set; }

    /// <summary>It hides again as soon as it is fully shown.</summary>
    [Authored]
    public bool m_triggerTransOutAfterTransIn { get; set; }

    /// <summary>Kept for templates; nothing listens to it.</summary>
    [Authored]
    public YesNoUnsetID PlayPageSounds { get; set; }

    public UIStateTransitionID m_state { get; private set; } = FullyHidden;

    /// <summary>
    /// False during both delays, although the widget is still fully shown in
    /// DelayBeforeTransitionOut.
    /// </summary>
    public bool IsShowing => m_state is TransitionIn or FullyVisible;

    public void Init()
    {
        // The timers are made once, so a later change of the authored seconds doesn't reach them.
        if (m_initialized)
            return;
        UI_Container = Object.Get<Widget>();
        if (UI_Container is null)
        {
            GuiManager.ErrorMessage("Component_Transition could not find a UI Widget on the object that it's attached to: " + Object);
            Destroy();
            return;
        }
        UI_Container.Alpha = 0;
        m_initialized = true;
        (m_transitionInTime, m_transitionOutTime) = (new Timer(m_transInSeconds), new Timer(m_transOutSeconds));
        m_delayBeforeTransitionIn = m_delayTransInBySeconds > 0 ? new Timer(m_delayTransInBySeconds) : null;
        m_delayBeforeTransitionOut = m_delayTransOutBySeconds > 0 ? new Timer(m_delayTransOutBySeconds) : null;
    }

    [Authored]
    public void Show()
    {
        Init();
        if (!UI_Container.Exists())
            return;
        if (!Object.Active)
            Object.SetActive(true);
        // The states not listed are shown or on the way there, so a repeated call restarts neither
        // a delay nor a fade.
        switch (m_state)
        {
            case FullyHidden when m_delayBeforeTransitionIn is { } delay:
                delay.Reset();
                m_state = DelayBeforeTransitionIn;
                break;
            case FullyHidden:
                Begin(TransitionIn, m_transitionInTime);
                break;
            // The alpha is still 1 during this delay, so dropping the wait is enough.
            case DelayBeforeTransitionOut:
                m_state = FullyVisible;
                break;
            case TransitionOut:
                m_transitionInTime.ResetToPercent(m_transitionOutTime.PercentElapsed);
                m_state = TransitionIn;
                break;
        }
    }

    [Authored]
    public void Hide() => Hide(atOnce: false);

    /// <summary>
    /// Cuts short a wait that is already running; the fade itself still takes its time.
    /// </summary>
    public void HideImmediate() => Hide(atOnce: true);

    /// <param name="atOnce">One that is waiting to fade begins at once.</param>
    private void Hide(bool atOnce)
    {
        Init();
        if (!UI_Container.Exists())
            return;
        switch (m_state)
        {
            // The alpha is still 0 during this delay, so no fade out is needed.
            case DelayBeforeTransitionIn:
                m_state = FullyHidden;
                break;
            case TransitionIn:
                m_transitionOutTime.ResetToPercent(m_transitionInTime.PercentElapsed);
                m_state = TransitionOut;
                break;
            case FullyVisible when m_delayBeforeTransitionOut is { } delay:
                delay.Reset();
                m_state = DelayBeforeTransitionOut;
                break;
            case FullyVisible:
            case DelayBeforeTransitionOut when atOnce:
                Begin(TransitionOut, m_transitionOutTime);
                break;
        }
    }

    protected override void OnFrame()
    {
        if (!UI_Container.Exists())
            return;
        float time = Session.Clock.FrameTime;
        switch (m_state)
        {
            // The guard moves the timer on as it asks, so it must run once a frame. While it is
            // false, no other case applies and nothing changes.
            case DelayBeforeTransitionIn when Ends(m_delayBeforeTransitionIn!, time):
                Begin(TransitionIn, m_transitionInTime);
                break;
            case TransitionIn:
                bool isShown = Ends(m_transitionInTime, time);
                UI_Container.Alpha = isShown ? 1 : m_transitionInTime.PercentElapsed;
                if (isShown)
                    m_state = FullyVisible;
                break;
            // Reached one frame after the fade in ends, as a frame handles a single state. Hide
            // still keeps the delay before the fade out.
            case FullyVisible when m_triggerTransOutAfterTransIn:
                Hide();
                break;
            case DelayBeforeTransitionOut when Ends(m_delayBeforeTransitionOut!, time):
                Begin(TransitionOut, m_transitionOutTime);
                break;
            case TransitionOut:
                bool isHidden = Ends(m_transitionOutTime, time);
                UI_Container.Alpha = isHidden ? 0 : m_transitionOutTime.PercentLeft;
                if (!isHidden)
                    break;
                // Only a finished fade switches the object off; a Show before that goes back to
                // TransitionIn while the object is still active.
                m_state = FullyHidden;
                Object.SetActive(false);
                break;
        }
    }

    private void Begin(UIStateTransitionID state, Timer timer)
    {
        timer.Reset();
        m_state = state;
    }

    private static bool Ends(Timer timer, float time)
    {
        timer.Update(time);
        return timer.Done;
    }
}
