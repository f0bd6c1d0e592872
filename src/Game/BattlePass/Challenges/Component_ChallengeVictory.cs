/*
 * Shows the prize of a won challenge level and drops it at home, once or twice. InitFromDefinition
 * finds the attempt and hands it to ShowPrize; the buttons or Escape then lead to Grant and on to
 * ReturnToMap. The attempt field guards the prize: both callers of Grant check that it is set, and
 * Grant clears it, so a second click gives nothing. The leaving field does the same for the way
 * home.
 */
namespace Zuvivi.BattlePass;

/// <summary>Gives the prize of a won challenge, once or, for gems, twice.</summary>
public sealed class Component_ChallengeVictory : PopupUIBase, IModalDialog
{
    private const float DoubledApart = 170;

    // None once the player has chosen.
    private ChallengeLevelData? attempt;
    /// <summary>
    /// While it is set, ReturnToMap starts no other return; InitFromDefinition clears it for the
    /// next showing.
    /// </summary>
    private Routine? leaving;

    [Authored]
    private KitIcon DrawnObjectIcon { get; set; } = null!;

    [Authored]
    private KitIcon DoubledDrawnObjectIcon { get; set; } = null!;

    [Authored]
    private Label RewardDescription { get; set; } = null!;

    [Authored]
    private Label RewardSubdescription { get; set; } = null!;

    [Authored]
    private Label TimeElapsedLabel { get; set; } = null!;

    [Authored]
    private KitPrice DoubleBtn { get; set; } = null!;

    [Authored]
    private SceneObject buttons { get; set; } = null!;

    [Authored]
    private Widget DoubleParticleLocator { get; set; } = null!;

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Unique, UITweenSpeed.Normal);
    }

    public void InitFromDefinition(ModalDialogDefinition definition)
    {
        // A return still pending from an earlier showing would close this one, so it is stopped
        // before its handle is dropped.
        DelayInvoke.StopDelayRoutine(leaving);
        (attempt, leaving) = (null, null);
        buttons.SetActive(false);
        if (Game.CurrentLevel?.Data is not { IsChallenge: true } level)
            return;
        // With no reward to take, the panel leaves by itself after half a second and the buttons
        // stay hidden.
        if (level.GetChallengeV2Data() is not { Reward: not null } won)
        {
            ReturnToMap(0.5f);
            return;
        }
        AudioManager.Play(AudioManager.SFX_ShowChallengeRewards);
        ChallengeLevelController.SendFunnelStep("victory");
        ShowPrize(won, ChallengeLevelController.Instance!.TotalTimeTaken);
    }

    public void ShowPrize(ChallengeLevelData won, float secondsTaken)
    {
        attempt = won;
        var reward = won.Reward!;
        // An earlier doubling may have moved the icons apart, so both go back to the centre.
        foreach (var icon in new[] { DrawnObjectIcon, DoubledDrawnObjectIcon })
        {
            icon.ShowReward(reward.TemplateName);
            icon.Object.LocalPosition = Vector3.Zero;
        }
        DoubledDrawnObjectIcon.SetActive(false);
        buttons.SetActive(true);
        // A cost of 0 doesn't hide the button: the second prize is then offered for free.
        if (won.RewardDupeCostGems > 0)
            DoubleBtn.Show(CurrencyID.Premium, won.RewardDupeCostGems);
        else
            DoubleBtn.Show("icon_gift", LocalizedText.Get("UI/Btn/Free"));
        RewardDescription.Text = reward.Name;
        RewardSubdescription.Text =
            reward is MonsterDefinition ? NumberText.Of($"{reward.ZuviviPower} {LocalizedText.Get("UI/Challenge/ElfPower")}") : "";
        // Bought time can make the time taken negative, which is shown as 0.
        TimeElapsedLabel.Text = Component_LevelTimer.FormatTimeSpan(Math.Max(secondsTaken, 0));
    }

    public override void OnShowBegin()
    {
        if (attempt is null)
            return;
        CommonUISystem.Instance!.mainPanel!.SetPremiumBtnDepth(true, true);
        RewardCollectionManager.Instance.SetOffset(OFFSETCONST.LeftMid);
    }

    public override void OnShowEnd()
    {
        if (attempt is not null)
            LessonOrder.Instance.Tell(LessonMoment.Prize);
    }

    public override void OnHideBegin() => CommonUISystem.Instance?.mainPanel.OrNone()?.SetPremiumBtnDepth(false, true);

    /// <summary>Escape takes the prize.</summary>
    public override void BackPressed() => TakePrize(0);

    [Authored]
    public void OnOKClicked() => TakePrize(1);

    [Authored]
    public void OnDoubleRewardsClicked()
    {
        // Also stops a click after the choice was made, as the attempt is then null. The price and
        // reward are copied out here because Grant clears the attempt before they are used again
        // below.
        if (attempt is not { RewardDupeCostGems: var price, Reward: { } reward })
            return;
        if (price > 0 && !Currencies.CanAfford(CurrencyID.Premium, price))
        {
            Currencies.ShowNotEnoughPremiumCurrency();
            QVAnalyticsHelper.ia_analysis_action("ia_gems_lack");
            return;
        }
        Grant(2, price);
        DoubledDrawnObjectIcon.SetActive(true);
        // The two icons part from the centre, 170 to one side and 170 to the other.
        Tween.MoveTo(DoubledDrawnObjectIcon.Object, "Double", true, 0.2f, DoubledApart, 0, EaseKind.QuadInOut);
        Tween.MoveTo(DrawnObjectIcon.Object, "Double", true, 0.2f, -DoubledApart, 0, EaseKind.QuadInOut);
        // Two seconds leave the doubled prize and its effects on view before the panel closes.
        ReturnToMap(2);
        AudioManager.Play(AudioManager.SFX_Challenge_DoubleReward);
        Tween.ShakeCamera(2);
        Globals.CreateUIParticles("ParticleRoot_StarSlam", DoubleParticleLocator);
        QVAnalyticsHelper.Level_Challenge_DoubleReward(Game.CurrentLevelID, reward.TemplateName, price);
    }

    private void TakePrize(float secondsToLeave)
    {
        // Without an attempt, because nothing was won or the choice is made, this only asks to
        // leave.
        if (attempt is not null)
            Grant(1, 0);
        ReturnToMap(secondsToLeave);
    }

    private void Grant(int count, int price)
    {
        // The name has to be read before the attempt is cleared. Clearing comes ahead of the
        // charge and the drops, so nothing they set off can grant the prize again.
        string prize = attempt!.Reward!.TemplateName;
        attempt = null;
        buttons.SetActive(false);
        RewardCollectionManager.Instance.isShowingRewards = true;
        // The charge, the drops and the mark on the level share one save scope, which lasts to the
        // end of the method.
        using var save = QVSaveLoad.Together();
        Currencies.Charge(CurrencyID.Premium, price, "levelEnd_doubleReward");
        for (int i = 0; i < count; i++)
            GameRewardHelper.DropAtHome(prize, GameRewardHelper.Tip_Level);
        if (Game.CurrentLevel is { State: LevelStateID.Complete } level)
            level.RewardsSavedToFile = true;
        Game.AutoSaveIfInLevel();
    }

    private void ReturnToMap(float delay)
    {
        // The first return wins: Escape after a doubling doesn't cut its two seconds short.
        leaving ??= DelayInvoke.DelayDo(
            () =>
            {
                ClickCloseBtnEvent();
                // The level is looked up only after the delay, as it may have changed state or
                // gone by then.
                if (Game.CurrentLevel is { State: LevelStateID.Complete } level)
                    level.BringHomeMenuDone();
            },
            delay
        );
    }
}
