namespace Zuvivi.BattlePass;

/// <summary>One level on the track of the pass: its two rewards and, while it is in progress, its task.</summary>
public sealed class UI_BattlePassItem : UIBase
{
    private int rightLevel;

    [Authored]
    private BattlePassRewardSlot upItem { get; set; } = null!;

    [Authored]
    private BattlePassRewardSlot downItem { get; set; } = null!;

    [Authored]
    private SceneObject highlight { get; set; } = null!;

    [Authored]
    private SceneObject leftIcon { get; set; } = null!;

    [Authored]
    private SceneObject finishProgressFront { get; set; } = null!;

    [Authored]
    private SceneObject finishedMark { get; set; } = null!;

    [Authored]
    private Label rightText { get; set; } = null!;

    [Authored]
    private SceneObject taskContaienr { get; set; } = null!;

    [Authored]
    private Label levelText { get; set; } = null!;

    [Authored]
    private Label descLabel { get; set; } = null!;

    [Authored]
    private KitBar progressSlider { get; set; } = null!;

    [Authored]
    private SceneObject buyBtnContainer { get; set; } = null!;

    [Authored]
    private KitPrice btn_buy { get; set; } = null!;

    private static BattlePassActivity Pass => BattlePassActivity.Instance;

    public void SetLevel(int level, Action upBtnCallBack, Action downBtnCallBack)
    {
        rightLevel = level;
        rightText.Text = levelText.Text = level.ToThousandthString();
        leftIcon.SetActive(level == 1);
        upItem.SetClick(upBtnCallBack);
        downItem.SetClick(downBtnCallBack);
        btn_buy.Button.SetClick(ClickSkipBtn);
    }

    public void ShowRewards()
    {
        upItem.Show(Pass.GetRewardPay(rightLevel));
        downItem.Show(Pass.GetRewardNormal(rightLevel));
    }

    public void RefreshState()
    {
        bool isFinished = rightLevel <= Pass.GetCurrentLevel();
        finishedMark.SetActive(isFinished);
        finishProgressFront.SetActive(isFinished);
        upItem.SetState(BattlePassSystem.JudgeLevelRewardCanCollect(rightLevel, isUp: true));
        downItem.SetState(BattlePassSystem.JudgeLevelRewardCanCollect(rightLevel, isUp: false));
        SetTask(rightLevel == Pass.GetCurrentLevel() + 1);
    }

    public void ClickSkipBtn()
    {
        if (!Game.CanMakePurchase)
        {
            Game.ShowDisabledMakePurchasePrompt();
            return;
        }
        if (Pass.SkipCost is not (> 0 and var cost) || !Currencies.CanAffordOrTip(CurrencyID.Premium, cost))
            return;
        var question = new UIPanelData_CommonPopupSmall(
            LocalizedText.Get("Script/Dialog_ConfirmPurchase_Header"),
            LocalizedText.Get("OtherSystem/BattlePass/SubPanelTitle"),
            UIBtnType.Blue,
            cost.ToThousandthString(),
            Skip,
            isCurrency: true,
            currencyID: CurrencyID.Premium
        );
        UIManager.Instance?.OpenUIPanel(question, UILayer.PopupNear, ShowUIType.AddFirst, hideFirstUI: false);
    }

    private void SetTask(bool showTask)
    {
        highlight.SetActive(showTask);
        taskContaienr.SetActive(showTask);
        if (!showTask)
            return;
        descLabel.Text = LocalizedText.Get(Pass.UILocKeyText);
        progressSlider.Show((float)Pass.TimesDoneSoFar / Math.Max(Pass.GetNextLevelTotalTimes, 1), Pass.UITimesProgress);
        var config = BattlePassSystem.CurrentConfig;
        float[] place =
            rightLevel == BattlePassActivity.LEVEL_MAX ? config.buyContainerLastCardPosition : config.buyContainerNormalPosition;
        buyBtnContainer.LocalPosition = new Vector3(place[0], place[1], 0);
        buyBtnContainer.SetActive(Pass.SkipCost > 0);
        btn_buy.Show(CurrencyID.Premium, Pass.SkipCost);
    }

    // The task may have moved on, or been finished, while the question was open.
    private void Skip()
    {
        int cost = Pass.SkipCost;
        if (rightLevel != Pass.GetCurrentLevel() + 1 || !Currencies.CanAffordOrTip(CurrencyID.Premium, cost))
            return;
        using var save = QVSaveLoad.Together();
        Currencies.Charge(CurrencyID.Premium, cost, "battlePass_skipTask");
        BattlePassSystem.Instance!.SkipCurrentLevel();
        QVAnalyticsHelper.TrackSimpleEvent("SkipBattlePassLevel", $"{rightLevel}", $"{cost}");
    }
}
