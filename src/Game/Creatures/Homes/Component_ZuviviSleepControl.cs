/*
 * Keeps two buttons at a fixed offset from one home and turns taps on them into orders. AttachTo
 * gives it the home. From then on OnLateFrame follows that home, decides which buttons can be
 * pressed, and removes the control once the home is gone. Waking concerns this one home, while
 * sending to sleep goes through the shared Monster.Monsters list.
 */
namespace Zuvivi.Creatures;

/// <summary>The buttons over a home that wake its sleepers or send all to bed.</summary>
public sealed class Component_ZuviviSleepControl : Component
{
    private Component_MonsterHome? _target;

    /// <summary>Where it stands, from the home.</summary>
    public Vector3 PositionOffset { get; set; } = new(0, 0.6f, -1);

    [Authored]
    private Button ButtonWake { get; set; } = null!;

    [Authored]
    private Button ButtonForceSleeping { get; set; } = null!;

    public static List<Monster> GetNonSleepers() => Monster.Monsters.FindAll(IsAwake);

    public void AttachTo(Component_MonsterHome home)
    {
        _target = home;
        Object.LocalScale = Component_ProgressMeter.k_UItoWorldProgressMeterScale;
    }

    [Authored]
    public void OnWake()
    {
        if (_target.OrNone() is not { } home)
            return;
        // Seconds slept are the full sleep minus what is left: 600 in all with 450 left gives 150.
        // Without an appointment it is 0. It is read before anyone is woken.
        float slept = home.sleepAppointmentFinishTime is { } appointment ? home.SleepSeconds - appointment.SecondsLeft : 0;
        // Relaxers leave through the door too: merely set to idle, they would stay in the home's list.
        foreach (var relaxer in home.Relaxers.ToArray())
            relaxer.TryEjectFromHome();
        int woken = home.WakeAllSleepers();
        AudioManager.Play(AudioManager.SFX_ForceZuvivisWakeUp);
        TomeTip.ShowGameTip(GameTipTypeID.Tip_WakeTest_WakeButton);
        QVAnalyticsHelper.SendManualWakeEvent(woken, slept);
    }

    [Authored]
    public void OnForceSleeping()
    {
        // FindAll returns a new list, so the count sent below is of those awake at the tap,
        // whatever happens to their state in the loop.
        var awake = GetNonSleepers();
        foreach (var monster in awake)
            monster.ForceSleep();
        UPushNotification.SendPushMonsterWakeUP();
        AudioManager.Play(AudioManager.SFX_ForceZuvivisGoToSleep);
        TomeTip.ShowGameTip(GameTipTypeID.Tip_WakeTest_SendToSleepButton);
        QVAnalyticsHelper.SendManualSleepEvent(awake.Count);
    }

    protected override void OnLateFrame()
    {
        if (!_target.Exists())
        {
            Object.Destroy();
            return;
        }
        Object.Position = _target.Position + PositionOffset;
        ButtonWake.IsEnabled = _target.TotalElfNum > 0;
        ButtonForceSleeping.IsEnabled = Monster.Monsters.Exists(IsAwake);
    }

    /// <summary>
    /// Relaxing counts as awake, so a relaxer is among the non-sleepers and keeps the sleep button
    /// enabled.
    /// </summary>
    private static bool IsAwake(Monster monster) => monster.MonsterState != MonsterStateID.Sleep;
}
