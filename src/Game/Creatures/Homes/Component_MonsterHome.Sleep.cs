using System.Collections;

namespace Zuvivi.Creatures;

// Sleep is an appointment in server time, so it goes on while the game is closed.
public partial class Component_MonsterHome
{
    private const float SecondsBetweenExits = 0.9f;
    private const int k_NEW_PLAYER_BONUS_OVERALL_WORK_CAPACITY = 35;
    private const int k_NEW_PLAYER_BONUS_ENDS_AT_ZUVIVI_POWER = 10;
    private const int k_BONUS_WORK_CAPACITY_CAP_PER_ZUVIVI = 15;

    // A sleep overdue by more than this wasn't watched: the computer was suspended, and the whole queue catches up.
    private const int TimeJumpSeconds = 5;

    // Woken ones whose turn at the door hasn't come yet.
    private readonly List<Monster> waitingAtDoor = [];

    // One sleep without any reduction.
    private float FullSleepSeconds => (m_drawnObject.OrNone()?.Definition?.FloatRegister2 ?? 0) * SecondsInMinute;

    /// <summary>The current sleeper has slept.</summary>
    public void SleeperDone()
    {
        var sleeper = currentSleeper;
        currentSleeper = null;
        Sleepers.RemoveAll(monster => monster == sleeper);
        if (sleeper.OrNone() is { } monster)
        {
            monster.RefreshWorkCapacity(GetNewPlayerBonusEnergyForSingleZuvivi());
            ExitHome(monster, spreadOut: false, setToWander: Monster.IsBoardTooFullOfActiveMonsters());
        }
        UPushNotification.SendPushMonsterWakeUP();
    }

    /// <summary>Wakes the first so many. They leave one after the other.</summary>
    public List<Monster> Wake_N_Sleepers(int numToWake, int bonusEnergy)
    {
        var woken = Sleepers.GetRange(0, Math.Clamp(numToWake, 0, Sleepers.Count));
        if (woken.Count == 0)
            return woken;
        Sleepers.RemoveRange(0, woken.Count);
        currentSleeper = Sleepers.Count > 0 ? Sleepers[0] : null;
        foreach (var monster in woken)
        {
            monster.RefreshWorkCapacity(bonusEnergy);
            waitingAtDoor.Add(monster);
            StartRoutine(LeaveAfter(monster, waitingAtDoor.Count * SecondsBetweenExits));
        }
        UPushNotification.SendPushMonsterWakeUP();
        return woken;
    }

    public int WakeAllSleepers()
    {
        Monster[] sleepers = [.. Sleepers];
        Sleepers.Clear();
        currentSleeper = null;
        foreach (var monster in sleepers)
        {
            monster.RefreshWorkCapacity(0);
            ExitHome(monster, spreadOut: true, setToWander: false);
        }
        RefreshSleepBar();
        UPushNotification.SendPushMonsterWakeUP();
        return sleepers.Length;
    }

    /// <summary>Young camps get more out of a sleep.</summary>
    public int GetNewPlayerBonusEnergyForSingleZuvivi()
    {
        int power = DrawnObject.TotalZuviviPower;
        if (Monster.NumMonsters == 0 || power >= k_NEW_PLAYER_BONUS_ENDS_AT_ZUVIVI_POWER)
            return 0;
        float share = (k_NEW_PLAYER_BONUS_ENDS_AT_ZUVIVI_POWER - power) / (float)k_NEW_PLAYER_BONUS_ENDS_AT_ZUVIVI_POWER;
        return Math.Min(
            (int)(share * k_NEW_PLAYER_BONUS_OVERALL_WORK_CAPACITY / Monster.NumMonsters) + 1,
            k_BONUS_WORK_CAPACITY_CAP_PER_ZUVIVI
        );
    }

    /// <summary>Catches up on sleep after an absence, as if the home had run all the time.</summary>
    public void CheckForAppointmentProgress()
    {
        if (
            sleepAppointmentFinishTime is { } appointment
            && appointment.Appointment_GetElapsedCycles((int)SleepSeconds, makeTimerCurrent: true) is > 0 and var due
        )
            Wake_N_Sleepers(due, 0);
    }

    public void UnSuspended() => CheckForAppointmentProgress();

    /// <summary>The game is back from a pause: all homes catch up.</summary>
    public static void Application_UnSuspended()
    {
        if (Game.GameState == GameStateID.InFriendCamp)
            return;
        foreach (var home in GetAllMonsterHomes())
            home.UnSuspended();
    }

    protected override void OnDestroyed()
    {
        if (!Game.IsChangingScenes && !Game.IsShuttingDown)
            LetOutAllWhoWait();
    }

    private void TrySetNextSleeper()
    {
        currentSleeper = Sleepers[0];
        int seconds = (int)SleepSeconds;
        if (sleepAppointmentFinishTime is null)
            sleepAppointmentFinishTime = TimeStamp.AfterWait(seconds);
        else
            sleepAppointmentFinishTime.ResetTo(seconds);
    }

    private IEnumerator LeaveAfter(Monster monster, float seconds)
    {
        for (float waited = 0; waited < seconds; waited += Session.Clock.FrameTime)
            yield return null;
        if (waitingAtDoor.Remove(monster))
            ExitHome(monster, spreadOut: true, setToWander: false);
    }

    // Woken creatures still waiting at the door would never come out without the house.
    private void LetOutAllWhoWait()
    {
        Monster[] waiting = [.. waitingAtDoor];
        waitingAtDoor.Clear();
        foreach (var monster in waiting)
            ExitHome(monster, spreadOut: true, setToWander: false);
    }
}
