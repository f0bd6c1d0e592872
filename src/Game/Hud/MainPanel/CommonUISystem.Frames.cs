namespace Zuvivi.Hud;

// The HUD's per-frame and timed updates.
public sealed partial class CommonUISystem
{
    private const float IdleSeconds = 60;
    private const float TipSeconds = 15;
    private const float TipCycle = 20;
    private const float FadeSeconds = 0.5f;

    private float oneSecondCountDownTimer = 1;
    private float SixtySecondsCountDownTimer = 40;
    private float stayInHomeOneMinuteCountDownTimer;
    private float countDownTimerForLevelIcon;
    private bool fadeOutReadyFlag = true;
    private bool fadeInReadyFlag = true;

    private Label? TipLabel => mainPanel.OrNone()?.tipLabel.OrNone();

    public static bool CheckEnergyMax() =>
        Currencies.currentShowCountDict[CurrencyID.Energy] >= Currencies.GetCurrencyCaps(CurrencyID.Energy);

    public void UpdatePerSecond_UI()
    {
        mainPanel.OrNone()?.RefreshPerSecond();
        HudButtons.Refresh();
        if (Game.InAHomeArea)
            RefreshElfInfinityEnergy(true);
    }

    /// <summary>Shows the tip on the button of the level map, or lets it go.</summary>
    public void SetLevelText(bool activeState)
    {
        if (activeState)
        {
            FadeoutLabel();
            HightScaleLabel();
        }
        else
        {
            FadeinLabel();
        }
    }

    public void FadeoutLabel() => Fade(ref fadeOutReadyFlag, ref fadeInReadyFlag, 1);

    public void FadeinLabel() => Fade(ref fadeInReadyFlag, ref fadeOutReadyFlag, 0);

    public void HightScaleLabel()
    {
        if (!Game.InAHomeArea || TipLabel is not { Object: { Active: true } label } || Tweener.IsRunning(label, "BaseAnimTween"))
            return;
        // It may have been hidden when it was large.
        label.LocalScale = Vector3.One;
        Tween.ScaleBy(label, "BaseAnimTween", 1, 1.3f, TweenLoop.PingPong, EaseKind.QuadInOut);
    }

    protected override void OnFrame()
    {
        float seconds = Session.Clock.FrameTime;
        mainPanel.OrNone()?.DelaySetTip();
        oneSecondCountDownTimer += seconds;
        if (oneSecondCountDownTimer >= 1)
        {
            oneSecondCountDownTimer--;
            UpdatePerSecond_UI();
        }
        SixtySecondsCountDownTimer += seconds;
        if (SixtySecondsCountDownTimer >= 60)
        {
            SixtySecondsCountDownTimer -= 60;
            if (Game.InAnEventArea)
                RefreshDailyActivityPip();
        }
        RemindOfLevels(seconds);
        if (
            mainPanel
                .OrNone()
                ?.GoalContainer.OrNone()
                ?.goalInfoPanel.OrNone()
                ?.Universal_Goals_InfoPanel.OrNone()
                ?.Get<Component_CloseWithExternalTap>() is
            { } close
        )
            close.Enabled = !UI_TutorManager.Instance.IsTutoring();
    }

    private static bool HasWonAllLevels => GameUtil.IsLevelEverCompleted(LevelDataManager.MaxLevelIndex);

    // A player who stays at home with full energy is reminded of the levels now and then, as long as there are new ones.
    private void RemindOfLevels(float seconds)
    {
        if (Game.InAHomeArea)
        {
            stayInHomeOneMinuteCountDownTimer += seconds;
            if (!CheckEnergyMax() || InfiniteEnergySystem.IsInInfiniteTime)
                StopReminding();
            else if (countDownTimerForLevelIcon == 0 && stayInHomeOneMinuteCountDownTimer >= IdleSeconds && HasWonAllLevels)
                stayInHomeOneMinuteCountDownTimer = 0;
            else if (stayInHomeOneMinuteCountDownTimer >= IdleSeconds)
                countDownTimerForLevelIcon += seconds;
        }
        if (HudButtons.Find("Btn_ChooseLevel").IsLessonPending)
            countDownTimerForLevelIcon = -10;
        if (!Game.InAHomeArea && stayInHomeOneMinuteCountDownTimer != 0)
        {
            stayInHomeOneMinuteCountDownTimer = 0;
            StopReminding();
        }
        SetLevelText(countDownTimerForLevelIcon > 0);
        if (countDownTimerForLevelIcon < TipSeconds)
            return;
        countDownTimerForLevelIcon -= TipCycle;
        fadeInReadyFlag = true;
    }

    // A countdown may take its place in this very frame.
    private void StopReminding()
    {
        countDownTimerForLevelIcon = 0;
        TipLabel.TrySetActive(false);
    }

    private void Fade(ref bool isReady, ref bool isOtherReady, float alpha)
    {
        if (!isReady)
            return;
        isReady = false;
        if (!Game.InAHomeArea || TipLabel is not { } label)
            return;
        if (alpha > 0)
            label.Object.SetActive(true);
        float from = label.Alpha;
        Motion.Value(from, alpha, FadeSeconds, value =>
        {
            if (label.Exists())
                label.Alpha = value;
        });
        isOtherReady = true;
    }
}
