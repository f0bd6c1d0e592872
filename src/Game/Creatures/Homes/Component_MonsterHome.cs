/*
 * Runs a house in which creatures sleep in a queue and relax without one. OnFrame drives it:
 * Update_Sleepers starts the first sleeper's appointment, SleeperDone lets that one out when the
 * time is up, and the next frame starts the next. Relaxers leave by chance when the land has room.
 * Sleepers, currentSleeper and sleepAppointmentFinishTime belong together, and code that removes
 * the current sleeper must clear or replace it. FocusedHome and currentWaveSleeperHome are shared
 * by all homes of a session.
 */
namespace Zuvivi.Creatures;

/// <summary>The house that creatures sleep and rest in. They wake one after the other, by the server's clock.</summary>
public partial class Component_MonsterHome : Component
{
    private const int SecondsInMinute = 60;
    /// <summary>
    /// Rolled in each frame, so a relaxer leaves after 20 frames on average, sooner in time at a
    /// higher frame rate.
    /// </summary>
    private const float ChanceToLeavePerFrame = 0.05f;

    private static readonly string[] k_ellipses = ["", ".", "..", "..."];

    /// <summary>
    /// Kept in the session and not in static fields, so a new session doesn't inherit homes from
    /// the last.
    /// </summary>
    private static Shared My => Session.Of<Shared>();

    /// <summary>The home whose buttons show.</summary>
    public static Component_MonsterHome? FocusedHome
    {
        get => My.FocusedHome.OrNone();
        set => My.FocusedHome = value;
    }

    /// <summary>The home whose sleepers the player was last asked about.</summary>
    public static Component_MonsterHome? currentWaveSleeperHome
    {
        get => My.currentWaveSleeperHome.OrNone();
        set => My.currentWaveSleeperHome = value;
    }

    [Authored]
    public SceneObject? m_doorLocator;

    /// <summary>
    /// Without it the house gives no smoke.
    /// </summary>
    [Authored]
    public SceneObject? m_chimneyLocator;

    [SharesLife]
    public DrawnObject? m_drawnObject;

    /// <summary>In the order in which they came. The first one's sleep runs.</summary>
    public readonly List<Monster> Sleepers = [];

    public readonly List<Monster> Relaxers = [];
    /// <summary>
    /// Null while others sleep means that the next frame picks the first of them and starts a whole
    /// sleep.
    /// </summary>
    public Monster? currentSleeper;

    /// <summary>When the current sleeper wakes.</summary>
    public TimeStamp? sleepAppointmentFinishTime;

    private readonly Timer m_ellipsisTimer = new(1.4f);
    private int m_ellispisCount;
    private Component_ProgressMeter? m_progressMeter;
    private Component_ProgressMeterRider? m_progressMeterRider;
    private Component_SleepingBar? sleepingBar;
    private ParticleSystem? m_zzzParticles;
    private ParticleSystem? m_chimneySmoke;
    /// <summary>
    /// Set by PlayDoorSound and cleared at the start of OnFrame.
    /// </summary>
    private bool m_playedEnterExitSoundThisFrame;

    /// <summary>
    /// Woken ones still waiting at the door are on neither list and don't count.
    /// </summary>
    public int TotalElfNum => Sleepers.Count + Relaxers.Count;

    /// <summary>How long one creature sleeps. With everything that shortens sleep it can be no time at all.</summary>
    public float SleepSeconds =>
        FullSleepSeconds
        * Math.Max(
            0,
            1
                - QVAlarmClockManager.TotalSleepReduction / 100f
                - BuffImproveManager.Instance.GetBuffValue(BuffImproveID.Zuvivi_Reduce_Sleep_Time)
        );

    /// <summary>The player's homes.</summary>
    public static List<Component_MonsterHome> GetAllMonsterHomes() =>
        [
            .. DrawnObject
                .Owned(CategoryID.MonsterHouse)
                .Select(static house => house.m_homeComponent.OrNone())
                .OfType<Component_MonsterHome>(),
        ];

    /// <summary>Nobody goes to bed on dead land.</summary>
    public static List<Component_MonsterHome> GetHomesToSleepIn() =>
        GetAllMonsterHomes().FindAll(static home => home.m_drawnObject is { Dead: false });

    public void SetFocused() => FocusedHome = this;

    /// <summary>Seconds until all who sleep here have slept.</summary>
    public float GetSleepSecondsLeftForAllOccupants()
    {
        // With sleeps of 600 seconds, three sleepers and 200 seconds left for the current one,
        // this gives 200 + 2 * 600 = 1400. Before a current one is chosen, all three count in
        // full: 1800.
        float first = currentSleeper.Exists() ? Math.Max(0, sleepAppointmentFinishTime?.SecondsLeft ?? 0) : 0;
        return first + SleepSeconds * (Sleepers.Count - (currentSleeper.Exists() ? 1 : 0));
    }

    protected override void OnCreated() => m_drawnObject = Get<DrawnObject>();

    protected override void OnStarted()
    {
        // A loaded house first wakes those whose sleep ended during the absence.
        if (m_drawnObject.OrNone() is { LoadedFromSave: true })
            CheckForAppointmentProgress();
        if (TolmiraAppConfig.MANUAL_WAKE_SLEEP_ENABLED && m_drawnObject.OrNone() is { IsIcon: false })
            AddSleepControl();
    }

    protected override void OnFrame()
    {
        m_playedEnterExitSoundThisFrame = false;
        if (Sleepers.Count > 0)
            Update_Sleepers();
        else if (m_progressMeter.Exists())
            RefreshSleepBar();
        // The land must have room for one more before the chance is even rolled.
        if (Relaxers.Count > 0 && !Monster.WouldBoardBeTooFullOfActiveMonstersWithNMore(1) && Globals.Chance(ChanceToLeavePerFrame))
            EjectARelaxer();
        ShowParticles(ref m_zzzParticles, Sleepers.Count > 0, "ParticleRoot_Zzz", m_doorLocator);
        ShowParticles(ref m_chimneySmoke, Relaxers.Count > 0, "ParticleRoot_ChimneySmoke", m_chimneyLocator);
        Update_SleepBar();
        Update_SleepControl();
    }

    private void Update_Sleepers()
    {
        // The order matters. A missing sleeper is replaced first, then a finish time further off
        // than a full sleep is pulled back. A long overdue one catches up for the whole queue, and
        // only then does an ordinary end wake one. Sleeps under a second skip the catching up,
        // since they would be cut to a cycle of 0 seconds. A missing finish time fails both
        // comparisons and counts as done.
        if (!currentSleeper.Exists())
            TrySetNextSleeper();
        else if (sleepAppointmentFinishTime?.SecondsLeft > FullSleepSeconds)
            sleepAppointmentFinishTime.Corrected((int)FullSleepSeconds);
        else if (sleepAppointmentFinishTime?.SecondsLeft < -TimeJumpSeconds && SleepSeconds >= 1)
            CheckForAppointmentProgress();
        else if (sleepAppointmentFinishTime is null or { Done: true })
            SleeperDone();
        RefreshSleepBar();
        m_ellipsisTimer.Update(Session.Clock.FrameTime);
        if (m_ellipsisTimer.Done)
        {
            // Runs from no dots to three and back to none.
            m_ellispisCount = (m_ellispisCount + 1) % k_ellipses.Length;
            m_ellipsisTimer.Reset();
        }
    }

    private sealed class Shared
    {
        public Component_MonsterHome? FocusedHome;
        public Component_MonsterHome? currentWaveSleeperHome;
    }
}
