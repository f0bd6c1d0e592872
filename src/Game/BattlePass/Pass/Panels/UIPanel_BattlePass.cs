namespace Zuvivi.BattlePass;

/// <summary>The screen of the monthly pass: the season, the gold pass with its buffs, and the track of levels.</summary>
public sealed partial class UIPanel_BattlePass : PopupUIBase
{
    private static readonly string[] sceneries = ["scenery_night", "pass_scenery_spring", "pass_scenery_summer", "pass_scenery_autumn"];

    private bool needRefreshPosition = true;

    [Authored]
    private Label seasonLabel { get; set; } = null!;

    [Authored]
    private Label seasonName { get; set; } = null!;

    [Authored]
    private SpriteWidget emblem { get; set; } = null!;

    [Authored]
    private SpriteWidget scenery { get; set; } = null!;

    [Authored]
    private KitCountdown seasonRemainTime { get; set; } = null!;

    [Authored]
    private KitIcon monsterContainer { get; set; } = null!;

    [Authored]
    private SceneObject activeGoldPassBtn { get; set; } = null!;

    [Authored]
    private SceneObject activeButtonInIcon { get; set; } = null!;

    [Authored]
    private SpriteWidget activeFlag { get; set; } = null!;

    [Authored]
    private Label activeBtnLabel { get; set; } = null!;

    [Authored]
    private KitBar speedBuff { get; set; } = null!;

    [Authored]
    private KitBar energyBuff { get; set; } = null!;

    [Authored]
    private KitBar capacityBuff { get; set; } = null!;

    private static BattlePassActivity Pass => BattlePassActivity.Instance;

    private static BattlePassConfig Config => BattlePassSystem.CurrentConfig;

    public static float GetSliderValue(int buff) => buff is 0 or 5 or 10 or 15 ? buff / 20f : 1;

    public override void InitPanel()
    {
        InitByDefaultFormat();
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Slow);
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
        activeGoldPassBtn.OnClick(ClickActiveGoldPassBtn);
        activeButtonInIcon.OnClick(ClickActiveGoldPassBtn);
        IsInit = true;
    }

    public override void OnShowBegin()
    {
        UIUtil.OnMarketDisplayAction -= MarketPaymentCB;
        UIUtil.OnMarketDisplayAction += MarketPaymentCB;
        ShowMonth();
        var size = activeGoldPassBtn.Get<Widget>()!.Size;
        BlackFridayManager.Instance.CreateBFLogo(activeGoldPassBtn, true, 2, new Vector3(30 - size.X / 2, size.Y / 4, 0));
        RewardCollectionManager.Instance.SetOffset(OFFSETCONST.LeftTop);
    }

    public override void OnHideBegin()
    {
        StopRoutine(offering);
        UIUtil.OnMarketDisplayAction -= MarketPaymentCB;
        BattlePassSystem.Instance?.RefreshBattlePassContainer();
    }

    public override void OnRemove() => needRefreshPosition = true;

    /// <summary>The month has changed.</summary>
    public void ShowMonthIfOpen()
    {
        needRefreshPosition = true;
        if (Object.ActiveInHierarchy)
            ShowMonth();
    }

    public void RefreshData()
    {
        SetActiveGoldPassInfo(Pass.IsPayGoldPass);
        battlePassItemsArray.ForEach(static row => row.RefreshState());
        battlePass_PayItem?.Refresh();
    }

    public void ClickActiveGoldPassBtn() =>
        UIManager.Instance?.OpenUIPanel(Config.goldPassPanelName, UILayer.Popup, ShowUIType.AddFirst, hideOpenUI: false);

    protected override void OnDestroyed() => UIUtil.OnMarketDisplayAction -= MarketPaymentCB;

    private static void ShowBuff(KitBar bar, int percent) =>
        bar.Show(
            GetSliderValue(percent),
            Pass.IsPayGoldPass ? NumberText.Percent($"+{percent}") : LocalizedText.Get("OtherSystem/BattlePass/Inactive")
        );

    private void ShowMonth()
    {
        int month = Pass.MonthlyIndex;
        seasonLabel.Text = LocalizedText
            .Get("OtherSystem/BattlePass/Season")
            .Replace("{0}", month.ToThousandthString(), StringComparison.Ordinal);
        seasonName.Text = LocalizedText.Get($"OtherSystem/BattlePass/Season{month}/Name");
        emblem.SpriteName = BattlePassSystem.EmblemOf(month);
        scenery.SpriteName = sceneries[month % BattlePassData.Months / 3];
        // A game that stays open keeps its season until the next start.
        seasonRemainTime.Run(CompetitionSeason.Instance.SeasonEndTime, () =>
            seasonRemainTime.Stop(LocalizedText.Get("OtherSystem/BattlePass/Over"))
        );
        if (Pass.GetRewardPays() is [.., var last])
            monsterContainer.ShowReward(last.TemplateName);
        CreateBattlePassCard();
        RefreshData();
        if (!needRefreshPosition)
            return;
        needRefreshPosition = false;
        scrollView.InvalidateBounds();
        scrollView.DragPosition = new Vector2(CalculateCanCollectedPosX(), 0);
    }

    private void SetActiveGoldPassInfo(bool isBuy)
    {
        activeBtnLabel.Text = LocalizedText.Get(isBuy ? "UI/Btn/Active" : "UI/Btn/InActive");
        activeFlag.SpriteName = isBuy ? "kit_flag_leaf" : "kit_flag_stone";
        var buffs = Pass.GetCurrentBuffInfo();
        ShowBuff(speedBuff, buffs.speedBuff);
        ShowBuff(energyBuff, buffs.energyBuff);
        ShowBuff(capacityBuff, buffs.capacityBuff);
    }

    private void MarketPaymentCB(int billingId, Dictionary<string, object?> info) => battlePass_PayItem?.OnStorePrice(billingId);
}
