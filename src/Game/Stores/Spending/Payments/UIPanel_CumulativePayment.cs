namespace Zuvivi.Stores;

/// <summary>The points for purchases: the day's box, the reward lines and the way to the gem shop.</summary>
public sealed class UIPanel_CumulativePayment : OfferPanel
{
    [Names(ContentKind.Template)]
    private const string LineTemplate = "UI_CumulativePaymentLine";
    private const float RefreshSeconds = 10;

    private readonly List<UI_CumulativePaymentLine> rewardLine = [];
    private float untilRefresh;

    [Authored]
    private Button btn_Tip { get; set; } = null!;

    [Authored]
    private Label upLabelLine1 { get; set; } = null!;

    [Authored]
    private Label upLabelLine2 { get; set; } = null!;

    [Authored]
    private KitCell box { get; set; } = null!;

    [Authored]
    private TweenRotation shakeAnim { get; set; } = null!;

    [Authored]
    private Label maskLabel { get; set; } = null!;

    [Authored]
    private Label underBoxLabel { get; set; } = null!;

    [Authored]
    private KitCountdown countDown_Day { get; set; } = null!;

    [Authored]
    private KitButton btn_BuyNow { get; set; } = null!;

    [Authored]
    private Label currentScoreText { get; set; } = null!;

    [Authored]
    private Label cuurentScoreNum { get; set; } = null!;

    [Authored]
    private ScrollView scrollView { get; set; } = null!;

    [Authored]
    private Grid rewardTransform { get; set; } = null!;

    [Authored]
    private KitIcon monsterContainer { get; set; } = null!;

    [Authored]
    private Label monsterName { get; set; } = null!;

    private static CumulativePaymentManager Manager => CumulativePaymentManager.Instance;

    protected override event Action? Changed
    {
        add => Manager.ScoreChanged += value;
        remove => Manager.ScoreChanged -= value;
    }

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Slow);
        btn_Tip.Clicked += CumulativePaymentManager.OnClickTipBtn;
        btn_BuyNow.SetClick(Component_PremiumPurchaseButton.Event_Tapped);
        box.SetClick(ClickBox);
    }

    public override void OnShowBegin()
    {
        base.OnShowBegin();
        if (IsOpenedAnew)
            scrollView.ResetPosition();
        RewardCollectionManager.Instance.SetOffset(OFFSETCONST.LeftTop);
    }

    protected override DateTime? Fill()
    {
        if (!Manager.isOpen)
            return null;
        title.Text = LocalizedText.Get(CumulativePaymentManager.Title);
        upLabelLine1.Text = LocalizedText.Get("Script/Activity_Cumulative_Recharge_1");
        upLabelLine2.Text = LocalizedText.Get("Script/Activity_Cumulative_Recharge_2");
        underBoxLabel.Text = LocalizedText.Get("Script/Activity_Cumulative_Recharge_3");
        currentScoreText.Text = LocalizedText.Get("Script/EventBattlePass_1");
        cuurentScoreNum.Text = Manager.currentScore.ToThousandthString();
        btn_BuyNow.SetText(LocalizedText.Get("UI/Btn/BuyGem"));
        CheckBoxState();
        SetRewardInfo(Manager.cfgData!.datalist);
        CreateMonster(Manager.cfgData.datalist.LastOrDefault()?.rewards.LastOrDefault().name);
        return Manager.EndTime;
    }

    protected override void OnFrame()
    {
        if (!isShowUI || (untilRefresh -= Session.Clock.FrameTime) >= 0)
            return;
        CheckBoxState();
        if (!Manager.isOpen)
            ClickCloseBtnEvent();
    }

    private void CheckBoxState()
    {
        untilRefresh = RefreshSeconds;
        Manager.UpdateBoxReceivedState();
        box.SetState(
            Manager.alreadyReceive ? KitCellState.Claimed
            : Manager.alreadyPaid ? KitCellState.Ready
            : KitCellState.Locked
        );
        shakeAnim.Enabled = Manager.IsBoxWaiting;
        maskLabel.Text = Manager.alreadyReceive ? LocalizedText.Get("TaskResult/Received") : "";
        countDown_Day.Stop(CumulativePaymentManager.CheckCountDown_OneDay());
    }

    private void ClickBox()
    {
        // The period has ended, and the panel closes at its next refresh.
        if (!Manager.isOpen)
            return;
        if (Manager.cfgData is not { boxReward: { Count: > 0 } rewards })
        {
            MyDebug.LogErrorSp("Load cumulativeBoxReward Error");
            return;
        }
        if (Manager.alreadyPaid && Manager.alreadyReceive)
            return;
        UIUtil.ShowMultiObjPanel(
            new DialogWithMultiObjData
            {
                header = LocalizedText.Get("Script/Activity_Cumulative_Recharge_3"),
                objsName = rewards.ConvertAll(reward => reward.name!),
                objsAmount = rewards.ConvertAll(reward => reward.num),
                mainBtnLabel = LocalizedText.Get("Script/Receive"),
                mainBtnColor = Manager.IsBoxWaiting ? ColorType.green : ColorType.grey,
                ErrorInfo = "Error",
                mainAction = () =>
                {
                    Manager.ReceiveBoxReward();
                    CheckBoxState();
                },
            }
        );
    }

    // Claimed lines stand below the others.
    private void SetRewardInfo(List<configLineData> lines)
    {
        while (rewardLine.Count < lines.Count)
            rewardLine.Add(UIPoolManager.Instance!.Spawn(LineTemplate, rewardTransform.Object)!.Get<UI_CumulativePaymentLine>()!);
        foreach (var (index, widget) in rewardLine.Index().OrderBy(each => Manager.GetReceivedState(each.Index)))
        {
            widget.Object.SetActive(index < lines.Count);
            widget.Object.PlaceInParent = int.MaxValue;
            if (index < lines.Count)
                widget.Show(lines[index], Manager.currentScore, Manager.GetReceivedState(index), () => Claim(index));
        }
        rewardTransform.Reposition();
    }

    private void Claim(int index)
    {
        Manager.ClaimLine(index);
        Redraw();
    }

    private void CreateMonster(string? reward)
    {
        if (reward is null)
            monsterContainer.Clear();
        else
            monsterContainer.ShowReward(reward);
        monsterName.Text = monsterContainer.Item?.Definition?.Name ?? "";
    }
}
