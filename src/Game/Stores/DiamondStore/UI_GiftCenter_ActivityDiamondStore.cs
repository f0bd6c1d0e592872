namespace Zuvivi.Stores;

/// <summary>The gem store's page in the gift center: the drawn cards, the redraw button and the time left.</summary>
public sealed partial class UI_GiftCenter_ActivityDiamondStore : GiftCenterPage
{
    [Names(ContentKind.Template)]
    private const string CardTemplate = "UI_GiftCenter_GiftCard_t3";

    private readonly List<KitCard> cards = [];
    private float untilUpdate;

    [Authored]
    private Grid grid { get; set; } = null!;

    [Authored]
    private KitPrice refreshBtn { get; set; } = null!;

    [Authored]
    private SceneObject refreshPip { get; set; } = null!;

    [Authored]
    private Label tipLabel { get; set; } = null!;

    [Authored]
    private KitCountdown countdown { get; set; } = null!;

    private static ActivityDiamondStoreMgr Store => ActivityDiamondStoreMgr.Instance;

    public override void OnStart(PackManager.PackKind kind) => OnStart();

    public void OnStart()
    {
        SetRefreshBtn();
        SetCard();
        UpdateTime();
    }

    public void SetRefreshBtn()
    {
        int? cost = Store.RefreshCost;
        refreshPip.SetActive(Store.RefreshTimes == 0);
        refreshBtn.Object.SetActive(cost is not null);
        if (cost > 0)
            refreshBtn.Show(CurrencyID.Premium, cost.Value);
        else
            refreshBtn.Show("icon_repeat", LocalizedText.Get("Script/ActivityDiamondStore_1"));
    }

    public void SetCard()
    {
        var offered = Store.GetItems().Select(Store.GetCardData).OfType<ActivityDiamondStoreCardData>().ToList();
        while (cards.Count < offered.Count)
        {
            cards.Add(UIPoolManager.Instance!.Spawn(CardTemplate, grid.Object)!.Get<KitCard>()!);
            cards[^1].Object.PlaceInParent = int.MaxValue;
        }
        foreach (var (i, widget) in cards.Index())
        {
            widget.Object.SetActive(i < offered.Count);
            if (i < offered.Count)
                Fill(widget, offered[i]);
        }
        grid.Reposition();
    }

    public void UpdateTime()
    {
        untilUpdate = 1;
        tipLabel.Text = Store.GetTipStr();
        countdown.Stop(Store.GetContinueTime(out bool isOver));
        if (isOver)
            UIManager.Instance?.CloseAllUI(progressCB: true);
    }

    public void ClickRefreshBtn()
    {
        Store.TryRedraw();
        OnStart();
        PackManager.RefreshLeftBtn();
    }

    public void BuyItem(int cardId)
    {
        Store.TryBuy(cardId);
        OnStart();
    }

    protected override void OnCreated() => refreshBtn.Button.SetClick(ClickRefreshBtn);

    protected override void OnEnabled() => ShowGemsInFront(true);

    protected override void OnDisabled() => ShowGemsInFront(false);

    protected override void OnFrame()
    {
        if ((untilUpdate -= Session.Clock.UnscaledFrameTime) <= 0)
            UpdateTime();
    }

    private static void ShowGemsInFront(bool front) =>
        CommonUISystem.Instance?.mainPanel.OrNone()?.SetPremiumBtnDepth(front, enableBtn: true);

    private void Fill(KitCard widget, ActivityDiamondStoreCardData card)
    {
        int left = Store.GetLeft(card);
        widget.Icon.ShowReward(card.ItemId);
        widget.SetTexts(MatchObjectDefinition.GetDefinition(card.ItemId)?.Name ?? "", NumberText.Of($"x{card.Amount}"));
        widget.SetLeft(string.Format(null, LocalizedText.Get("Script/BlackFriday_1"), left.ToThousandthString()));
        widget.SetSale(card.Discount != 0 ? NumberText.Percent($"{card.Discount}") : "");
        widget.SetSoldOut(left > 0 ? "" : LocalizedText.Get("Script/ActivityDiamondStore_4"));
        widget.Price.Show(CurrencyID.Premium, card.Cost);
        widget.Price.Button.SetClick(() => BuyItem(card.CardId));
    }
}
