namespace Zuvivi.BattlePass;

/// <summary>The quest ship's panel: today's wish, and the free and the VIP track of the pass.</summary>
public sealed class UIPanel_BattlePass_Weekly : PopupUIBase
{
    [Names(ContentKind.Panel)]
    public const string Panel = "UIPanel_BattlePass_Weekly";

    private const int MaxRewardCount = DailyQuestManager.QuestsPerPass;
    private const int StepsInView = 6;
    private const int SaleBadge = 3;
    private const float TalkSeconds = 5;

    private readonly List<UI_BattlePass_Weekly_Reward> rewards = [];
    private DailyQuestActiveInfo? shownQuest;
    private float talkLeft;

    [Authored]
    public KitButton submitCtrl { get; private set; } = null!;

    [Authored]
    public SceneObject btn_Refresh { get; private set; } = null!;

    [Authored]
    public PackPriceButton btn_vip_Green { get; private set; } = null!;

    [Authored]
    private SceneObject sp_vip_Grey { get; set; } = null!;

    [Authored]
    private SceneObject fx_1 { get; set; } = null!;

    [Authored]
    private KitCell requireCard_Icon { get; set; } = null!;

    [Authored]
    private SceneObject requireCard_Done { get; set; } = null!;

    [Authored]
    private Label label_RequireCard_Level { get; set; } = null!;

    [Authored]
    private Label label_RequireCard_Tip { get; set; } = null!;

    [Authored]
    private KitBar slider_RequireCard_Progress { get; set; } = null!;

    [Authored]
    private Label pipLabel { get; set; } = null!;

    [Authored]
    private Label talkLabel { get; set; } = null!;

    [Authored]
    private KitCountdown labelTime { get; set; } = null!;

    [Authored]
    private ScrollView trackView { get; set; } = null!;

    [Authored]
    private Grid rewardParent { get; set; } = null!;

    [Authored]
    private KitBar rewardSlider { get; set; } = null!;

    private static DailyQuestManager Quests => Game.DailyQuestManager!;

    /// <summary>The term of one of the ship's dialogue lines 1 to 8, without the fifth.</summary>
    public static string GetRandomWords()
    {
        int number = Globals.RandomInt(1, 7);
        return $"Script/Daily_Quest_Giver_Intro_{(number < 5 ? number : number + 1):00}";
    }

    public override void InitPanel()
    {
        base.InitPanel();
        _uiTweenSpeed = UITweenSpeed.Slow;
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
        btn_Refresh.OnClick(static () => Quests.TryRefreshByBtn());
        btn_vip_Green.Button.SetClick(ClickBuyVipBtn);
        DailyQuestManager.SetPackDef();
    }

    public override void OnShowBegin()
    {
        if (Game.DailyQuestManager is null)
        {
            base.ClickCloseBtnEvent();
            return;
        }
        shownQuest = Quests.quest.activeQuestInfo;
        talkLabel.Object.Parent!.SetActive(false);
        labelTime.Run(new TimeStamp(Quests.GetNextRefreshTime()));
        ShowWish();
        ShowVip();
        ShowTrack();
        Quests.OnQuestPopupOpen();
    }

    public override void OnShowEnd()
    {
        ShowRandomTalk();
        var lessons = UI_TutorManager.Instance;
        if (lessons.IsPending(TutorStep.Tip_WeekBattlePass_2) && !lessons.IsTutoring())
            lessons.RunTutorWithTutorStep(TutorStep.Tip_WeekBattlePass_2);
    }

    public override void ClickCloseBtnEvent()
    {
        // A panel that is closing already must not shut the ship for good.
        if (isShowUI)
            Quests.CanPanelShow = false;
        base.ClickCloseBtnEvent();
    }

    public override void OnRemove() => Game.DailyQuestManager?.CanPanelShow = true;

    protected override void OnFrame()
    {
        base.OnFrame();
        // A re-roll that a show paid for arrives after the panel is back.
        if (isShowUI && shownQuest != Game.DailyQuestManager?.quest.activeQuestInfo)
            OnShowBegin();
        // A lesson's text may lie over it.
        if (talkLeft > 0 && !UI_TutorManager.Instance.IsTutoring() && (talkLeft -= Session.Clock.FrameTime) <= 0)
            talkLabel.Object.Parent!.SetActive(false);
    }

    private static void GetIntoVault() => UIManager.Instance?.OpenUIPanel("UIPanel_BattlePass_Weekly_Vault");

    private void ShowWish()
    {
        bool hasQuest = Quests.HasQuest;
        requireCard_Icon.Object.SetActive(hasQuest);
        slider_RequireCard_Progress.Object.SetActive(hasQuest);
        btn_Refresh.SetActive(hasQuest);
        requireCard_Done.SetActive(!hasQuest);
        label_RequireCard_Level.Text = (Quests.GetCompleteCount() + (hasQuest ? 1 : 0)).ToThousandthString();
        label_RequireCard_Tip.Text = LocalizedText.Get(hasQuest ? "Script/WeekBattlePass_5" : "Script/WeekBattlePass_4");
        submitCtrl.SetText(LocalizedText.Get(hasQuest ? "Script/WeekBattlePass_3" : "UI/WeekBP_Change_5"));
        submitCtrl.SetClick(hasQuest ? Quests.CollectAvailableItemsFromCamp : GetIntoVault);
        pipLabel.Object.Parent!.SetActive(hasQuest && !Quests.IsCompleted() && Quests.GetCountOfRequestedItemAvailableInCamp() > 0);
        if (!hasQuest)
            return;
        requireCard_Icon.Show(Quests.GetRequestItemTemplate(), Quests.GetRequestItemCount());
        slider_RequireCard_Progress.Show(Quests.GetCollectedItemCount(), Quests.GetRequestItemCount());
        pipLabel.Text = Quests.GetCountOfRequestedItemAvailableInCamp().ToThousandthString();
    }

    private void ShowVip()
    {
        bool isVip = Quests.GetIsBuyVip();
        btn_vip_Green.Object.SetActive(!isVip);
        fx_1.SetActive(!isVip);
        sp_vip_Grey.SetActive(isVip);
        if (!isVip)
            btn_vip_Green.Show(DailyQuestManager.GetPackDef()!);
        var sale = BlackFridayManager.Instance;
        sale.CreateBFLogo(
            submitCtrl.Object,
            !isVip && sale.CheckLimitType(DailyQuestManager.GetPackDef()!),
            SaleBadge,
            new Vector3(140, 440, 0)
        );
    }

    private void ShowTrack()
    {
        int done = Quests.GetCompleteCount();
        var (free, vip) = (Quests.GetFreeRewardList(), Quests.GetVipRewardList());
        rewardSlider.Show(done == 0 ? 0 : (done + (Quests.HasQuest ? 0.5f : 0)) / MaxRewardCount, "");
        rewardParent.Fill(rewards, "UI_BattlePass_Weekly_Reward", Math.Min(free.Count, vip.Count), (step, i) =>
            step.SetInfo(new BattlePass_Weekly_RewardData(free[i], vip[i], i + 1, Quests.GetIsBuyVip(), i < done))
        );
        trackView.InvalidateBounds();
        trackView.DragPosition = new Vector2(Math.Clamp((done - 2f) / (MaxRewardCount - StepsInView), 0, 1), 0);
    }

    private void ShowRandomTalk()
    {
        // Every dialogue line asks for an item.
        if (shownQuest is null)
            return;
        talkLabel.Text = LocalizedText.Get(GetRandomWords());
        talkLabel.Object.Parent!.SetActive(true);
        talkLeft = TalkSeconds;
    }

    private void ClickBuyVipBtn()
    {
        if (!Game.CanMakePurchase)
        {
            Game.ShowDisabledMakePurchasePrompt();
        }
        else if (DailyQuestManager.GetPackDef() is { } pack && Billing.Ready)
        {
            ClickCloseBtnEvent();
            Billing.TryMakePurchase(pack);
        }
    }
}
