namespace Zuvivi.Events;

/// <summary>An event's ladder inside its level.</summary>
public sealed class UIPanel_EventInnerProgress : EventLadderPanel
{
    [Names(ContentKind.Panel)]
    public const string Panel = "UIPanel_EventInnerProgress";
    private const int TitleBadge = 3;

    // The next level stays in sight from either end of the track.
    private const int LevelsBeforeScrolling = 4;
    private const int LevelsToScroll = 3;

    private bool isNewlyOpened;

    [Authored]
    private EventCountdown countdown { get; set; } = null!;

    [Authored]
    private KitBar progressBar { get; set; } = null!;

    [Authored]
    private Label levelLabel { get; set; } = null!;

    [Authored]
    private ScrollView scrollView { get; set; } = null!;

    [Authored]
    private UIScrollViewEffectClip effectClip { get; set; } = null!;

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Unique, UITweenSpeed.Slow, UIMultiOpenType.OnlyOne, UICycleType.Cycle);
    }

    public override void InitFromDefinition(ModalDialogDefinition definition)
    {
        base.InitFromDefinition(definition);
        isNewlyOpened = true;
    }

    public override void OnShowBegin()
    {
        base.OnShowBegin();
        if (!isNewlyOpened)
            return;
        isNewlyOpened = false;
        scrollView.InvalidateBounds();
        scrollView.DragPosition = new Vector2(Math.Clamp((float)(ReachedLevel - LevelsBeforeScrolling) / LevelsToScroll, 0, 1), 0);
    }

    public void OnClickGoldTicketBuyBtn()
    {
        int gemCost = GemCost;
        if (gemCost == 0)
            BuyPassInStore();
        else if (!HasPass && !Currencies.CanAfford(CurrencyID.Premium, gemCost))
            Currencies.ShowNotEnoughPremiumCurrency();
        else if (!HasPass)
            AskForPass(() => BuyBtnConfirm(gemCost));
    }

    public void BuyBtnConfirm(int gemCost) => BuyPassForGems(gemCost);

    protected override void Refresh()
    {
        base.Refresh();
        countdown.Run(EndTime, ClickCloseBtnEvent);
        ladder.SetRewardItem(eventName, ReachedLevel, effectClip);
        progressBar.Show(ReachedLevel, EventLadder.Levels);
        levelLabel.Text = ReachedLevel.ToThousandthString();
        SetTicket();
    }

    private void SetTicket()
    {
        ticket.Show(packDef, GemCost, HasPass, OnClickGoldTicketBuyBtn);
        BlackFridayManager.Instance.CreateBFLogo(titleLabel.Object, ShowsSaleBadge, TitleBadge, new Vector3(380, -50, 0));
    }
}
