/*
 * Shows from outside what goes on in the house. RefreshSleepBar attaches or detaches the bar to
 * match currentSleeper and Sleepers, and Update_SleepBar then fills it from the appointment.
 * ShowParticles switches one effect and is called from OnFrame for both snores and smoke. The
 * sleep control is made once at the start and from then on follows FocusedHome.
 */
namespace Zuvivi.Creatures;

// The sleep bar over the house, the snores and the smoke.
public partial class Component_MonsterHome
{
    private float shownPart = -1;
    private Component_ZuviviSleepControl? m_sleepControl;

    private void RefreshSleepBar()
    {
        // Both are needed: between two sleepers the list may be full while currentSleeper is still
        // null.
        bool isShown = currentSleeper.Exists() && Sleepers.Count > 0;
        if (isShown && !m_progressMeter.Exists() && m_drawnObject.Exists())
        {
            m_progressMeter = m_drawnObject.AttachProgressBar("WorldUI_Slider_Sleep");
            if (!m_progressMeter.Exists())
                return;
            // Outside the range 0 to 1, so the first update of a new bar always draws.
            shownPart = -1;
            m_progressMeter.TryInitSpeedUpButton(Event_SpeedUpClicked);
            m_progressMeterRider = m_progressMeter.ProgressBar.OrNone()?.GetBelow<Component_ProgressMeterRider>(includeInactive: true);
            sleepingBar = m_progressMeter.ProgressBar.OrNone()?.GetBelow<Component_SleepingBar>(includeInactive: true);
            if (sleepingBar.Exists())
                sleepingBar.showingForHome = this;
        }
        else if (!isShown && m_progressMeter is not null)
        {
            // The fields are cleared even if the house is gone, so no reference to an old bar
            // stays behind.
            m_drawnObject.OrNone()?.DetachProgressBar();
            (m_progressMeter, m_progressMeterRider, sleepingBar) = (null, null, null);
        }
    }

    private void Update_SleepBar()
    {
        if (!m_progressMeter.Exists() || sleepAppointmentFinishTime is not { } appointment)
            return;
        float whole = SleepSeconds;
        int left = Math.Max(0, appointment.SecondsLeft);
        // With a sleep of 600 seconds and 150 left this is 0.75. A sleep of no length counts as
        // full, which also avoids dividing by zero.
        float part = whole > 0 ? Math.Clamp((whole - left) / whole, 0, 1) : 1;
        // Nothing below runs until the part changes, so the labels and the dots are redrawn only
        // along with the bar.
        if (MathF.Abs(part - shownPart) < 1e-6f)
            return;
        shownPart = part;
        m_progressMeter.ShowProgress(part);
        if (!m_progressMeterRider.Exists())
            return;
        if (m_progressMeterRider.OptionalLabel_2.Exists())
            m_progressMeterRider.OptionalLabel_2.Text = Timer.GetDisplayString(left, addLeadingZeros: false);
        if (m_progressMeterRider.OptionalLabel_1.Exists())
        {
            string header = LocalizedText.Sleeping + k_ellipses[m_ellispisCount];
            m_progressMeterRider.OptionalLabel_1.Text =
                Sleepers.Count > 1 ? FormattableString.Invariant($"({Sleepers.Count}) {header}") : header;
        }
    }

    private static void ShowParticles(ref ParticleSystem? particles, bool show, string template, SceneObject? at)
    {
        if (!show)
        {
            if (particles is { IsPlaying: true })
                particles.OrNone()?.Stop();
        }
        else if (!particles.Exists())
        {
            // Without a locator nothing is made, and the next frame tries again.
            if (!at.Exists() || Globals.CreateFromTemplateAt(template, at.Position) is not { } made)
                return;
            made.SetParent(at);
            particles = made.GetBelow<ParticleSystem>(includeInactive: true);
        }
        else if (!particles.IsPlaying)
        {
            // Remains of the last run are wiped before the effect starts anew.
            particles.Clear();
            particles.Play();
        }
    }

    // The buttons that send to bed and wake, where a setting turns them on.
    private void AddSleepControl()
    {
        if (Board.InWorldUIRoot is not { } root || Globals.CreateFromTemplate("ZuviviSleepControl", root) is not { } made)
            return;
        m_sleepControl = made.GetOrAdd<Component_ZuviviSleepControl>();
        // OnStarted has found the house before it calls this, so m_drawnObject is set.
        m_sleepControl.PositionOffset = m_sleepControl.PositionOffset with { Y = m_drawnObject!.m_originalHeightOffsetToTop };
        m_sleepControl.AttachTo(this);
    }

    private void Update_SleepControl()
    {
        if (!m_sleepControl.Exists())
            return;
        // With no home in focus every control would stay hidden, so Monster is asked to choose one
        // first.
        if (FocusedHome is null)
            Monster.SetHomeFocus();
        m_sleepControl.SetActive(FocusedHome == this);
    }
}
