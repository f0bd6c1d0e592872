/*
 * Ends sleep before its time. The button on the bar leads through Event_SpeedUpClicked and a
 * dialog to Event_SpeedUpConfirmed, which charges the gems and wakes the whole house. Videos and
 * unlimited energy go through ForceWakeUpZuvivi instead, one creature at a time and without a
 * bonus. Both ways must keep Sleepers and currentSleeper in step, and RefreshSleepBar brings the
 * bar in line afterwards. ShowSleepGameTips is the other end of the day: EnterHome calls it, and
 * it acts once nobody is up.
 */
using System.Globalization;

namespace Zuvivi.Creatures;

// Waking them early, for gems, for a video or with unlimited energy, and what the camp does when all are asleep.
public partial class Component_MonsterHome
{
    private const float m_speedUpCostPerMinute = 0.5f;
    /// <summary>
    /// Shared out over all creatures of the camp, not just the sleepers: 20 creatures get 5 each, 3
    /// would get 33 and are capped at 15, and 200 still get 1.
    /// </summary>
    private const int k_BONUS_WORK_CAPACITY_WHEN_PAYING_TO_WAKE = 100;
    /// <summary>
    /// The tip needs more than this, so it starts with the fifth sleeper in one house.
    /// </summary>
    private const int ManySleepers = 4;
    private const float MusicFadeSeconds = 5;

    /// <summary>
    /// The price shown in the dialog. It is kept because GetSpeedUpCost changes while the player
    /// thinks.
    /// </summary>
    private int m_agreedUponSpeedUpCost = 1;

    /// <summary>The bar over the sleepers, with the button that wakes them.</summary>
    public SceneObject? MeterObject => m_progressMeter.OrNone()?.ProgressBar.OrNone();

    /// <summary>Gems for which all sleepers wake now.</summary>
    public int GetSpeedUpCost()
    {
        if (Sleepers.Count == 0 || UI_TutorManager.Instance.TeachesWaking)
            return 0;
        // Whole minutes only, and an overdue sleep counts as none left.
        int minutesLeft = Math.Max(0, sleepAppointmentFinishTime?.SecondsLeft ?? 0) / SecondsInMinute;
        // Never free once somebody sleeps: a lone sleeper with 90 seconds left comes to 0.5, which
        // is cut to 0 and raised to 1.
        return Math.Max(1, (int)(m_speedUpCostPerMinute * minutesLeft + SleepSeconds / SecondsInMinute * (Sleepers.Count - 1)));
    }

    public void Event_SpeedUpClicked()
    {
        // Taken before GoNextTutor, which may end the lesson and with it the price of 0. During
        // the lesson the dialog opens even at 0; otherwise 0 means that nobody sleeps.
        int cost = GetSpeedUpCost();
        if (UI_TutorManager.Instance.TeachesWaking)
            UI_TutorManager.Instance.GoNextTutor();
        else if (cost == 0)
            return;
        m_agreedUponSpeedUpCost = cost;
        currentWaveSleeperHome = this;
        UIManager.Instance?.OpenUIPanel(
            ModalDialogDefinition.Presets.PurchaseConfirmation(
                LocalizedText.Dialog_WakeAll_Title,
                LocalizedText.Dialog_WakeAll_Body,
                CurrencyID.Premium,
                cost,
                obscureScreen: true,
                focalObject: null,
                showSpinningRaysForFocalObject: false,
                Event_SpeedUpConfirmed,
                null,
                showAdButton: true,
                ADRewardType.SleeperTime
            ),
            showType: ShowUIType.AddFirst
        );
    }

    public void Event_SpeedUpConfirmed()
    {
        // The last one may have woken while the player was asked.
        if (Sleepers.Count == 0 || !m_drawnObject.Exists())
            return;
        // Checked before anything happens, so a refusal wakes nobody and charges nothing.
        if (!Currencies.CanAfford(CurrencyID.Premium, m_agreedUponSpeedUpCost))
        {
            QVAnalyticsHelper.ia_analysis_action("ia_gems_lack");
            GuiManager.ErrorMessage(
                $"Somehow confirmed a speed up when the player can't afford it. Cost: {m_agreedUponSpeedUpCost} {CurrencyID.Premium}"
            );
            return;
        }
        // Stays open to the end of the method, so the charge and the waking fall within the same
        // scope.
        using var save = QVSaveLoad.Together();
        // Must come while the bar is still attached; RefreshSleepBar below takes it down.
        m_progressMeter.OrNone()?.ActivateSpeedUp();
        Globals.CreateFromTemplateAt("ParticleRoot_SpeedUp", m_drawnObject.Position3D);
        AudioManager.PlayAt(AudioManager.SFX_WakeZuvivis, m_drawnObject.Position3D);
        Currencies.Charge(CurrencyID.Premium, m_agreedUponSpeedUpCost, "wakeUpElf");
        SpedUp_WakeAllZuvivis();
        RefreshSleepBar();
    }

    /// <summary>What each gets on top when all are woken for gems: the more creatures, the less.</summary>
    public static int CalculateBonusWorkCapacityPerZuviviForPurchaseWakeAll(int forNumZuvivis) =>
        forNumZuvivis == 0 || Monster.NumMonsters == 0
            ? 0
            : Math.Clamp(k_BONUS_WORK_CAPACITY_WHEN_PAYING_TO_WAKE / Monster.NumMonsters, 1, k_BONUS_WORK_CAPACITY_CAP_PER_ZUVIVI);

    public void SpedUp_WakeAllZuvivis()
    {
        Monster[] sleepers = [.. Sleepers];
        // The cap holds for the sum of both bonuses: 10 and 8 give 15, not 18.
        int bonus = Math.Min(
            CalculateBonusWorkCapacityPerZuviviForPurchaseWakeAll(sleepers.Length) + GetNewPlayerBonusEnergyForSingleZuvivi(),
            k_BONUS_WORK_CAPACITY_CAP_PER_ZUVIVI
        );
        // The bonus is worked out and the copy made before this, as both need the sleepers.
        Sleepers.Clear();
        currentSleeper = null;
        foreach (var monster in sleepers)
        {
            monster.RefreshWorkCapacity(bonus);
            ExitHome(monster, spreadOut: true, setToWander: false);
        }
        if (m_drawnObject.OrNone() is { } house)
            FloatingText.CreateInfoText(LocalizedText.Info_BonusEnergy, InfoTextColorID.Green, house);
        UPushNotification.SendPushMonsterWakeUP();
    }

    /// <summary>The sleeper that a video is best spent on.</summary>
    public Monster? GetBestMonster()
    {
        // With over a minute left the choice falls on the highest work capacity, and an undefined
        // one counts as 0. Closer to the end it is the one about to wake anyway. Null if there is
        // no such sleeper.
        if (sleepAppointmentFinishTime is { SecondsLeft: > SecondsInMinute })
            return Sleepers.Where(static monster => monster.Exists()).MaxBy(static monster => monster.MonsterDef?.WorkCapacity ?? 0);
        return currentSleeper.OrNone();
    }

    /// <summary>Wakes one at once.</summary>
    public void ForceWakeUpZuvivi(Monster monster)
    {
        if (!Sleepers.Remove(monster))
            return;
        // If another than the current one wakes, the running sleep and its finish time stay as
        // they are.
        bool wasCurrent = currentSleeper == monster;
        monster.RefreshWorkCapacity(0);
        ExitHome(monster, spreadOut: true, setToWander: false);
        if (wasCurrent)
        {
            currentSleeper = null;
            // The next one starts a whole sleep now; time already slept by the one that left isn't
            // passed on.
            if (Sleepers.Count > 0)
                TrySetNextSleeper();
            RefreshSleepBar();
        }
        if (m_drawnObject.OrNone() is { } house)
            FloatingText.CreateInfoText(
                string.Format(CultureInfo.InvariantCulture, LocalizedText.Rewarded_Woke_Up_N_Zuvivis, 1),
                InfoTextColorID.Blue,
                house
            );
        UPushNotification.SendPushMonsterWakeUP();
    }

    /// <summary>Empties the home, as long as the land has room for more of them.</summary>
    public void ForceWakeUpZuvivis()
    {
        // Each pass takes one off the list, so the loop ends. The land is checked again each time
        // because those let out fill it.
        while (Sleepers.Count > 0 && !Monster.IsBoardTooFullOfActiveMonsters())
        {
            ForceWakeUpZuvivi(Sleepers[0]);
            Game.player.IncrementRvZuviviSleepCount();
        }
        while (Relaxers.Count > 0 && !Monster.IsBoardTooFullOfActiveMonsters())
            EjectARelaxer();
        RefreshSleepBar();
    }

    public static void WakeUpZuvivis_OnInfinityEnergy()
    {
        foreach (var home in GetAllMonsterHomes())
            home.ForceWakeUpZuvivis();
    }

    /// <summary>The reward for a video: the best sleeper wakes, or else the first.</summary>
    public void WakeOneForVideo()
    {
        // If no best one is found, the first in the queue leaves by way of the door queue, after a
        // short wait.
        if (GetBestMonster() is { } best)
        {
            ForceWakeUpZuvivi(best);
            Game.player.IncrementRvZuviviSleepCount();
        }
        else
        {
            Wake_N_Sleepers(1, 0);
        }
        RefreshSleepBar();
    }

    /// <summary>The elves have all gone to bed.</summary>
    public static bool AreAllInBed => !IsAnyoneUp && GetAllMonsterHomes()?.Exists(static home => home.Sleepers.Count > 0) == true;

    // After an absence the rested ones step out one after the other.
    private static bool IsAnyoneUp =>
        Monster.ActiveMonsters.Count > 0 || GetAllMonsterHomes()?.Exists(static home => home.waitingAtDoor.Count > 0) == true;

    /// <summary>A creature has gone to bed. Shows the tips for when it was the last one awake.</summary>
    public void ShowSleepGameTips()
    {
        // Creatures still waiting at the door count as up, though they aren't active yet.
        if (IsAnyoneUp)
            return;
        if (!Milestone.FirstNight.IsReached())
        {
            QVAnalyticsHelper.TrackSimpleEventOnlyOnce("TutorMain", "step13_1_elvessleep", "ShowSleepGameTips", "step13_1_elvessleep");
            return;
        }
        // A lesson that is told takes the place of the tip and the headline.
        if (LessonOrder.Instance.Tell(LessonMoment.AllAsleep))
            return;
        var text = TolmiraAppConfig.MANUAL_WAKE_SLEEP_ENABLED ? GameTipTypeID.Tip_WakeTest_AllAsleep : GameTipTypeID.Tip_ManySleep;
        if (Sleepers.Count > ManySleepers && TomeTip.GetTip(text) is { IsWanted: true, IsCanShow: true } tip)
        {
            // It may still have to wait for the hand.
            tip.Show();
            return;
        }
        var headline = CommonUISystem.Instance?.mainPanel.OrNone()?.Headline_ZuvivisAsleep_Transitioner.OrNone();
        if (headline is not null)
        {
            headline.Object.GetBelow<Label>(includeInactive: true).SetText(LocalizedText.Get("Tut/Header/Tip_WakeTest_AllAsleep"));
            headline.Show();
        }
        // The music pauses for the night; ExitHome starts it again when somebody comes out.
        MusicManager.AudioPlayer?.FadeOut(MusicFadeSeconds, 0, pauseAfterFade: true);
        Game.CurrentLevel?.Data?.WindLootData?.AllCampMonstersAsleep();
        // The offer waits until the headline has come and gone, and isn't made without one.
        if (headline is not null)
            DelayInvoke.DelayDo(OfferUnlimitedWork, headline.m_transInSeconds + headline.m_transOutSeconds);
    }

    private static void OfferUnlimitedWork()
    {
        Shop_2_Mgr.TryOpenElfInfiniteStaminaPackPanel();
        // The reminder on the map shows once a panel closes, so that it doesn't lie under the
        // offer.
        UIManager.AddNextCloseExtraCallBack(static () =>
            CommonUISystem.Instance?.mainPanel.OrNone()?.Headline_ZuvivisAsleep_WorldMapArrowReminder.OrNone()?.Show()
        );
    }
}
