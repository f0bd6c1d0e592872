/*
 * Counts down the time of a challenge level, and when it runs out shows a banner and then the lost
 * result or the offer to buy more. Init starts the clock, and OnFrame then drives the countdown,
 * the shop tip and the HUD timer. levelState decides whether time passes, while ShopTutorialState
 * follows the shop tip beside it. A purchase goes through OnExtraTimePurchased to AwardMoreTime,
 * which sets the state back to Running and so also ends the question loop in ShowTimeUpBanner.
 */
using System.Collections;

namespace Zuvivi.BattlePass;

/// <summary>The clock of a challenge level: it counts down, sells more time, and ends the attempt.</summary>
public sealed class ChallengeLevelController : Singleton<ChallengeLevelController>
{
    /// <summary>
    /// Doubles with the paid purchases of the level, at most twice: 50, 100, then 200 from the
    /// third on.
    /// </summary>
    public const int FirstTimePrice = 50;

    /// <summary>
    /// With 200 seconds in total, the tip is offered from 60 seconds left.
    /// </summary>
    private const float ShareLeftForShopTip = 0.3f;
    private const float TimeUpBelow = 0.2f;

    private float totalTimeInSeconds;
    /// <summary>
    /// Limits the offer to once per controller; TomeTip.EverViewed separately keeps out a tip that
    /// was already seen.
    /// </summary>
    private bool wasShopTipOffered;

    public enum LevelState
    {
        Intro,
        Running,
        Paused,
        Finished,
        Disabled,
    }

    /// <summary>The steps of the one-time tip about the shop.</summary>
    public enum TutorialState
    {
        ShowingGameTip,
        ShowShopButton,
        ShopIsOpen,
        Disabled,
    }

    /// <summary>
    /// Begins as Intro, the enum's first value, in which OnFrame does nothing until the timer is
    /// started.
    /// </summary>
    public LevelState levelState { get; private set; }

    public TutorialState ShopTutorialState { get; set; } = TutorialState.Disabled;

    /// <summary>-1 until it is set.</summary>
    public float timeLeftInSeconds { get; private set; } = -1;

    /// <summary>Paid purchases of time in this level.</summary>
    public int numPurchasesMade { get; private set; }

    /// <summary>
    /// Bought time raises the time left but not the total, so this can fall below zero: 100 in
    /// total with 20 left and 90 bought gives -10.
    /// </summary>
    public float TotalTimeTaken => totalTimeInSeconds - timeLeftInSeconds;

    public static bool IsTeachingItsShop => Instance is { ShopTutorialState: not TutorialState.Disabled };

    /// <summary>
    /// Held by the session's Player and not by this controller, so the static OnSave and OnLoad
    /// need no instance.
    /// </summary>
    private static bool hasReceivedFreeTimeBoost
    {
        get => Session.Of<Player>().HasUsedFreeTime;
        set => Session.Of<Player>().HasUsedFreeTime = value;
    }

    private static UIPanel_MainPanel MainPanel => CommonUISystem.Instance!.mainPanel!;

    private static bool IsLevelUndisturbed =>
        Game.CurrentLevel is { State: LevelStateID.Playing, ActivePausers.Count: 0 } && !UIManager.HasUI;

    public static void OnSave(SaveData_PlayerData record) => record.HasReceivedFreeTimeBoost = hasReceivedFreeTimeBoost;

    public static void OnLoad(SaveData_PlayerData record) => hasReceivedFreeTimeBoost = record.HasReceivedFreeTimeBoost;

    public static float GetTimeAwarded() => Game.CurrentLevel!.Data!.ChallengeTimeLimitSecondsPurchase;

    public static void SendFunnelStep(string step) =>
        QVAnalyticsHelper.SendChallengeFunnelEvent(
            Game.CurrentLevelID,
            step,
            Instance!.timeLeftInSeconds,
            TolmiraAppConfig.CHALLENGE_LEVELS_OPTIONAL
        );

    /// <summary>Starts the clock. A resumed level keeps its saved time.</summary>
    public void Init(float totalSeconds)
    {
        totalTimeInSeconds = totalSeconds;
        // Only a negative time is replaced. A time from SetSavedData survives, even 0, which then
        // runs out as soon as the countdown goes on.
        if (timeLeftInSeconds < 0)
            timeLeftInSeconds = totalSeconds;
        MainPanel.LevelTimer.SetActive(true);
        StartTimer();
    }

    public void StartTimer() => levelState = LevelState.Running;

    public void SetAsDisabled() => levelState = LevelState.Disabled;

    public void Deactivate()
    {
        MainPanel.LevelTimer.SetActive(false);
        SetAsDisabled();
    }

    public void SetSavedData(float timeLeft, int numPurchases) => (timeLeftInSeconds, numPurchasesMade) = (timeLeft, numPurchases);

    public void SetPaused(bool isPaused)
    {
        // Intro, Finished and Disabled are left alone, so ending a pause can't restart a clock
        // that wasn't running.
        if (levelState is LevelState.Running or LevelState.Paused)
            levelState = isPaused ? LevelState.Paused : LevelState.Running;
    }

    public bool IsTimeUp() => timeLeftInSeconds < TimeUpBelow;

    /// <summary>A player's very first purchase is free.</summary>
    public int GetTimeBoostCost() => hasReceivedFreeTimeBoost ? FirstTimePrice << Math.Min(numPurchasesMade, 2) : 0;

    public void OnExtraTimePurchased()
    {
        // Read before the count and the free flag change below, as GetTimeBoostCost depends on
        // both.
        int price = GetTimeBoostCost();
        if (price > 0 && !Currencies.CanAffordOrTip(CurrencyID.Premium, price))
            return;
        using var save = QVSaveLoad.Together();
        // The free boost isn't counted, so the first paid one still costs 50. This must come
        // before the flag is set, or the free one would count too.
        numPurchasesMade += hasReceivedFreeTimeBoost ? 1 : 0;
        hasReceivedFreeTimeBoost = true;
        Currencies.Charge(CurrencyID.Premium, price, "challengeLevelTime");
        AwardMoreTime(GetTimeAwarded());
    }

    /// <summary>Without time left the attempt is lost.</summary>
    public void OnExtraTimeCancelled()
    {
        // Declining while time is left, for instance after a click on the HUD timer, changes
        // nothing.
        if (!IsTimeUp() || Game.CurrentLevel is not { State: LevelStateID.Playing } level)
            return;
        UIManager.Instance!.CloseAllUI(false, false);
        level.SetState(LevelStateID.Resetting);
    }

    public void AwardMoreTime(float additionalTimeInSeconds)
    {
        using var save = QVSaveLoad.Together();
        // Leaves Finished, which stops ShowTimeUpBanner from asking again, and lets CountDown go
        // on with the added time.
        StartTimer();
        timeLeftInSeconds += additionalTimeInSeconds;
        Game.CurrentLevel!.Data!.TimesExitedWithoutEnd++;
        AudioManager.Play(AudioManager.SFX_Challenge_TimeAdded);
        // Brings back the music that ShowTimeUpBanner faded out.
        MusicManager.AudioPlayer?.FadeIn(1, false);
    }

    protected override void OnFrame()
    {
        if (levelState is LevelState.Disabled or LevelState.Intro || Game.GameState != GameStateID.InLevel)
            return;
        // While the clock runs in a level being played, the first branch is taken, so the tip is
        // followed up only when the clock is paused or finished.
        if (levelState == LevelState.Running && Game.CurrentLevel is { State: LevelStateID.Playing })
            CountDown();
        else if (ShopTutorialState == TutorialState.ShowingGameTip && IsLevelUndisturbed && !UIPanel_TomeTipDialog.IsShowing)
            FollowShopTip();
        MainPanel.LevelTimer.SetTimerValue(timeLeftInSeconds, totalTimeInSeconds, levelState == LevelState.Paused);
        if (
            ShopTutorialState is TutorialState.ShowShopButton or TutorialState.ShopIsOpen
            && !UIManager.HasUI
            && !InLevel_UIEventHandler.IsAnyShopShowing
        )
            ShopTutorialState = TutorialState.Disabled;
    }

    private void CountDown()
    {
        timeLeftInSeconds -= Session.Clock.FrameTime;
        // The flag is set only when all of this holds, so an open window or a pause merely puts
        // the offer off to a later frame.
        if (
            !wasShopTipOffered
            && timeLeftInSeconds <= ShareLeftForShopTip * totalTimeInSeconds
            && !Game.IsActiveLevel()
            && IsLevelUndisturbed
        )
        {
            wasShopTipOffered = true;
            if (!TomeTip.EverViewed(GameTipTypeID.Tip_Challenge_Levels_Shop))
                TomeTip.ShowGameTip(GameTipTypeID.Tip_Challenge_Levels_Shop, opened: () =>
                    ShopTutorialState = TutorialState.ShowingGameTip
                );
        }
        // Exactly 0 still runs on. Below it, the time is set to 0 and Finished keeps CountDown
        // from being called again, so the banner starts once each time the clock runs out.
        if (timeLeftInSeconds >= 0)
            return;
        (timeLeftInSeconds, levelState) = (0, LevelState.Finished);
        StartRoutine(ShowTimeUpBanner());
    }

    private void FollowShopTip()
    {
        // It was put off, and opens again when the hand has rested.
        if (!TomeTip.EverViewed(GameTipTypeID.Tip_Challenge_Levels_Shop))
        {
            ShopTutorialState = TutorialState.Disabled;
            return;
        }
        // The check at the end of OnFrame runs in this same frame and ends the tutorial if no
        // window or shop is up, so the new state needs its window at once.
        ShopTutorialState = TutorialState.ShowShopButton;
        UIManager.Show(ModalDialogDefinition.Create("UIPanel_UberShopTutorial").SetExternalTapClose(false));
    }

    private IEnumerator ShowTimeUpBanner()
    {
        var banner = MainPanel.TimeUpBanner!.Get<Component_UITransition>()!;
        banner.Show();
        AudioManager.Play(AudioManager.SFX_Challenge_OutOfTime);
        MusicManager.AudioPlayer?.FadeOut(1, 0, false);
        yield return Wait.Seconds(1);
        banner.Hide();
        // The ladder sells no time, so its attempt ends here with the lost result instead of the
        // question.
        if (Game.IsActiveLevel() && Game.CurrentLevel is { State: LevelStateID.Playing })
        {
            CommonUISystem.Instance!.isInLevelCompletedPanel = true;
            Tween.ShakeCamera(1);
            ChallengeActiveManager.Instance.ShowResultPanel(completed: false);
            yield break;
        }
        // The question comes back until it is answered, for instance after a purchase that failed for lack of gems.
        while (levelState == LevelState.Finished && Game.CurrentLevel is { State: LevelStateID.Playing })
        {
            // Asks only when no window is open and the UI isn't busy, so questions don't pile up.
            // Waiting a frame each round lets a purchase or a refusal change the state that ends
            // the loop.
            if (!UIManager.HasUI && !UIManager.IsBusy && !Game.IsChangingScenes)
                InLevel_UIEventHandler.Instance!.ShowBuyTimePopup();
            yield return null;
        }
    }

    private sealed class Player
    {
        public bool HasUsedFreeTime;
    }
}
