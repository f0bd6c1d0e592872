namespace Zuvivi.Stores;

/// <summary>The ring of cards with its running light, the two draw buttons and the score cards.</summary>
public sealed class UIPanel_DiamondDeplete : OfferPanel
{
    [Names(ContentKind.Template)]
    private const string ScoreCardTemplate = "UI_DiamondDepleteCard_Score";
    private const float CheckSeconds = 5;

    private readonly List<UI_DiamondDepleteCard_Score> scoreCardList = [];
    private RunningLight? light;
    private int shinningNum;
    private float untilCheck;

    [Authored]
    private Button btn_Tip { get; set; } = null!;

    [Authored]
    private Label upLabelLine2 { get; set; } = null!;

    [Authored]
    private Label midLabel { get; set; } = null!;

    [Authored]
    private KitButton btn_Once { get; set; } = null!;

    [Authored]
    private Label onceScore { get; set; } = null!;

    [Authored]
    private KitButton btn_Ten { get; set; } = null!;

    [Authored]
    private Label tenScore { get; set; } = null!;

    [Authored]
    private List<UI_DiamondDepleteCard> cardList { get; set; } = [];

    [Authored]
    private ScrollView scrollView { get; set; } = null!;

    [Authored]
    private Grid rewardTransform { get; set; } = null!;

    [Authored]
    private Label rightText { get; set; } = null!;

    [Authored]
    private Label usedScoreNum { get; set; } = null!;

    private static DiamondDepleteManager Manager => DiamondDepleteManager.Instance;

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Slow);
        btn_Tip.Clicked += ClickTipBtnEvent;
        btn_Once.SetClick(() => Draw(isTen: false));
        btn_Ten.SetClick(() => Draw(isTen: true));
    }

    public override void OnShowBegin()
    {
        untilCheck = CheckSeconds;
        if (Manager.isOpen)
            SetDrawData();
        Redraw();
        if (IsOpenedAnew)
            scrollView.ResetPosition();
        RewardCollectionManager.Instance.SetOffset(OFFSETCONST.LeftTop);
    }

    // A panel that is closed or covered from outside pays its draw at once.
    public override void OnHideBegin() => EndDraw();

    public override void ClickCloseBtnEvent()
    {
        if (light is null)
            base.ClickCloseBtnEvent();
    }

    protected override DateTime? Fill()
    {
        if (!Manager.isOpen)
            return null;
        UpdateScoreText(Manager.cfgData!);
        SetScoreRewardData(Manager.cfgData!.scoreRewardList);
        return Manager.EndTime;
    }

    protected override void OnFrame()
    {
        float seconds = Session.Clock.FrameTime;
        if (light is not null)
        {
            MoveLight(light, seconds);
        }
        else if (isShowUI && (untilCheck -= seconds) < 0)
        {
            untilCheck = CheckSeconds;
            if (!Manager.isOpen)
                ClickCloseBtnEvent();
        }
    }

    private static string Points(int points) => LocalizedText.Get("Script/Activity_Gems_Consumption_4") + " " + points.ToThousandthString();

    private void ClickTipBtnEvent()
    {
        if (light is null)
            Manager.OnClickTipBtn();
    }

    // While a draw runs, the points show as they will be after it.
    private void UpdateScoreText(DiamondDepleteCfgData config)
    {
        title.Text = LocalizedText.Get(DiamondDepleteManager.Title);
        upLabelLine2.Text = Points(Manager.currentScore - Manager.DrawCost);
        midLabel.Text = string.Format(
            LocalizedText.Get("Script/Activity_Gems_Consumption_1"),
            config.useDiamondNum.ToThousandthString(),
            config.getScoreNum.ToThousandthString()
        );
        btn_Once.SetText(LocalizedText.Get("Script/Activity_Gems_Consumption_2"));
        btn_Once.SetColor(Manager.isFirstFree ? KitButtonColor.Green : KitButtonColor.Gold);
        onceScore.Text = Manager.isFirstFree ? LocalizedText.Get("UI/Btn/Free") : Points(config.onceDrawScore);
        btn_Ten.SetText(LocalizedText.Get("Script/Activity_Gems_Consumption_3"));
        tenScore.Text = Points(config.tenTimesDrawScore);
        rightText.Text = LocalizedText.Get("Script/Activity_Gems_Consumption_5");
        usedScoreNum.Text = (Manager.usedScore + Manager.DrawCost).ToThousandthString();
    }

    private void SetDrawData()
    {
        Manager.SetDrawDataFromPool();
        foreach (var (index, card) in cardList.Index())
        {
            card.Object.SetActive(index < Manager.Board.Count);
            if (index < Manager.Board.Count)
                card.InitReward(Manager.Board[index], Manager.GroupOf(index));
            card.SetLight(isShinning: false, isDimmed: false);
            card.SetWins(0);
        }
    }

    private void SetScoreRewardData(List<DiamondDepleteCardData> cards)
    {
        while (scoreCardList.Count < cards.Count)
        {
            var made = UIPoolManager.Instance!.Spawn(ScoreCardTemplate, rewardTransform.Object)!;
            made.PlaceInParent = int.MaxValue;
            scoreCardList.Add(made.Get<UI_DiamondDepleteCard_Score>()!);
        }
        foreach (var (index, widget) in scoreCardList.Index())
        {
            widget.Object.SetActive(index < cards.Count);
            if (index < cards.Count)
                widget.Show(cards[index], Manager.usedScore, Manager.GetReceivedState(index), () => ClickScoreCard(cards[index], index));
        }
        rewardTransform.Reposition();
    }

    private void ClickScoreCard(DiamondDepleteCardData card, int index)
    {
        if (light is not null)
            return;
        if (Manager.usedScore >= card.score)
        {
            Manager.ClaimScoreCard(index, scoreCardList[index].Object.Position);
            Redraw();
            return;
        }
        UIUtil.ShowMultiObjPanel(
            new DialogWithMultiObjData
            {
                header = LocalizedText.Get(DiamondDepleteManager.Title),
                objsName = card.reward.ConvertAll(reward => reward.name!),
                objsAmount = card.reward.ConvertAll(reward => reward.num),
                mainBtnColor = ColorType.None,
                ErrorInfo = "Error",
            }
        );
    }

    private void Draw(bool isTen)
    {
        if (light is not null || !Manager.isOpen)
            return;
        if (!Manager.BeginDraw(isTen))
        {
            Toast.ShowTip(
                Manager.currentScore < Manager.CostOf(isTen) ? "Script/Activity_Gems_Consumption_12" : "Script/Activity_Gems_NoDraw",
                InfoTextColorID.Red,
                TextTypeID.LocKey
            );
            return;
        }
        Game.temp_BlockAndroidBackBtn = true;
        light = new RunningLight(shinningNum, DrawBoard.StopCard(Manager.resultList));
        AudioManager.Play(AudioManager.SFX_PressSpinButton);
        UpdateScoreText(Manager.cfgData!);
        ShowLight(light);
    }

    private void MoveLight(RunningLight running, float seconds)
    {
        if (running.Advance(seconds))
        {
            AudioManager.Play(running.HasStopped ? AudioManager.SFX_WheelStop : AudioManager.SFX_WheelTick);
            ShowLight(running);
        }
        if (!running.IsOver)
            return;
        // An item's info window may have been opened meanwhile.
        if (UIManager.GetCurrentActiveUI() is UIPanel_DrawnObjectInfo)
            UIManager.Instance!.CloseUIPanel_StackFirst();
        EndDraw();
        Redraw();
    }

    // Once the light has stopped, every card that was drawn is bright and says how often.
    private void ShowLight(RunningLight running)
    {
        shinningNum = running.Card;
        foreach (var (index, card) in cardList.Index())
        {
            int wins = running.HasStopped ? Manager.resultList.Count(drawn => drawn == index) : 0;
            card.SetLight(index == shinningNum, isDimmed: index != shinningNum && wins == 0);
            card.SetWins(Manager.resultList.Count > 1 ? wins : 0);
        }
    }

    private void EndDraw()
    {
        if (light is null)
            return;
        (light, Game.temp_BlockAndroidBackBtn) = (null, false);
        foreach (var (index, card) in cardList.Index())
            card.SetLight(index == shinningNum, isDimmed: false);
        Manager.EndDraw();
    }
}
