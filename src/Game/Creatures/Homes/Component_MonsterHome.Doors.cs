/*
 * Moves creatures over the doorstep of the house. EnterHome puts one on Sleepers or Relaxers and
 * switches it off; ExitHome switches it on again at the door. ExitHome doesn't touch the lists, so
 * a caller first takes the creature off its list or out of waitingAtDoor. Clearing currentSleeper
 * while others still sleep makes the next frame start the next one's sleep.
 */
namespace Zuvivi.Creatures;

// Who goes in and who comes out.
public partial class Component_MonsterHome
{
    private const float ChanceToGreet = 0.5f;

    public void EnterHome(Monster monster, HomeEnterReasonID reason, bool loadedFromSave)
    {
        switch (reason)
        {
            case HomeEnterReasonID.Sleep:
                Sleepers.Add(monster);
                // A loaded first sleeper goes on with the saved finish time. Without
                // currentSleeper the next frame would call TrySetNextSleeper and reset that time
                // to a whole sleep.
                if (loadedFromSave && Sleepers.Count == 1 && sleepAppointmentFinishTime is not null)
                    currentSleeper = monster;
                break;
            case HomeEnterReasonID.Relax:
                Relaxers.Add(monster);
                TomeTip.ShowGameTip(GameTipTypeID.Tip_ZuvivisChill);
                break;
            default:
                GuiManager.ErrorMessage("Unhandled HomeEnterReasonID in EnterHome: " + reason);
                break;
        }
        monster.HomeCurrentlyInside = this;
        monster.SetActiveState(false);
        bool isPlaying = Game.CurrentLevel is { LoadComplete: true };
        if (isPlaying)
            PlayDoorSound(AudioManager.SFX_MonsterEnterHome);
        // Creatures put back by a load skip the tips: they went to bed in an earlier session.
        if (isPlaying && !loadedFromSave)
        {
            Tween.StopTweensOn(monster);
            ShowSleepGameTips();
        }
    }

    /// <summary>Lets a creature out that is on neither list any more.</summary>
    public void ExitHome(Monster monster, bool spreadOut, bool setToWander)
    {
        if (!monster.Exists() || !m_drawnObject.Exists())
            return;
        ObjectAnim.PlaySpawnedSomething(m_drawnObject);
        PlayDoorSound(AudioManager.SFX_MonsterExitHome);
        monster.SetActiveState(true);
        monster.RestoreLocalPositionScaleRotation();
        // Without a door locator they come out at the position of the house itself.
        var door = m_doorLocator.OrNone()?.Position ?? m_drawnObject.Position3D;
        monster.SetDrawnPosition(new Vector2(door.X, door.Y));
        ObjectAnim.PlayNewObjectAppear(monster);
        monster.ExitedHome(setToWander, m_drawnObject);
        monster.HomeCurrentlyInside = null;
        if (spreadOut)
            Globals.SwoopDropToFreeMetaCell(monster);
        MusicManager.TryStartOrContinueTrack();
    }

    /// <summary>A creature leaves by itself, rested or not.</summary>
    public void ForceZuviviOutOfHome(Monster monster, bool spreadOut, bool setToWander)
    {
        // One that was woken and waits for its turn at the door may leave at once too.
        if (!Relaxers.Remove(monster) && !waitingAtDoor.Remove(monster))
        {
            // Only a sleeper gets as far as the push call below; a creature on none of the three
            // lists is left alone.
            if (!Sleepers.Remove(monster))
                return;
            if (currentSleeper == monster)
                currentSleeper = null;
            UPushNotification.SendPushMonsterWakeUP();
        }
        ExitHome(monster, spreadOut, setToWander);
    }

    public void EjectARelaxer()
    {
        if (Relaxers.Count == 0)
            return;
        var monster = Relaxers[0];
        // Index 0 has rested longest, as EnterHome adds at the end.
        Relaxers.RemoveAt(0);
        ExitHome(monster, spreadOut: true, setToWander: true);
        if (Globals.Chance(ChanceToGreet))
            Shouts.Shout(ShoutCategoryID.Hi, ShoutTemplateID.FloatingTextPro_ShoutYelloPurple, monster);
    }

    /// <summary>The house was tapped.</summary>
    public void Tapped() => EjectARelaxer();

    /// <summary>The house is being removed: all creatures leave, rested or not.</summary>
    /// <returns>How many were inside.</returns>
    public int EjectAllMonstersWithoutRest()
    {
        LetOutAllWhoWait();
        // Work on copies and empty the lists first, so that nothing run by ExitHome finds a
        // creature still listed as inside.
        Monster[] sleepers = [.. Sleepers];
        Monster[] relaxers = [.. Relaxers];
        Sleepers.Clear();
        Relaxers.Clear();
        currentSleeper = null;
        foreach (var monster in sleepers)
            ExitHome(monster, spreadOut: true, setToWander: false);
        foreach (var monster in relaxers)
            ExitHome(monster, spreadOut: true, setToWander: true);
        // With currentSleeper cleared this takes the bar down now, without waiting for another
        // frame.
        RefreshSleepBar();
        UPushNotification.SendPushMonsterWakeUP();
        return sleepers.Length + relaxers.Length;
    }

    // One sound in a frame, however many pass the door.
    private void PlayDoorSound(Sound? sound)
    {
        // OnFrame clears the flag, so the limit counts for each house by itself.
        if (m_playedEnterExitSoundThisFrame || !m_drawnObject.Exists())
            return;
        AudioManager.PlayAt(sound, m_drawnObject.Position3D);
        m_playedEnterExitSoundThisFrame = true;
    }
}
