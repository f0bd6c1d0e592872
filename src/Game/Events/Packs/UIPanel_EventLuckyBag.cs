namespace Zuvivi.Events;

/// <summary>Offers the four lucky bags of an event.</summary>
public sealed class UIPanel_EventLuckyBag : PopupUIBase, IModalDialog
{
    private List<UI_LuckyBagCard> cards = [];
    private string eventName = "";
    private float timer = 1;
    private bool hasBought;

    [Authored]
    private Label titleLabel { get; set; } = null!;

    [Authored]
    private SceneObject cardsRoot { get; set; } = null!;

    public override void InitPanel()
    {
        InitByDefaultFormat();
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Slow);
        cards = cardsRoot.GetAllBelow<UI_LuckyBagCard>(includeInactive: true);
        _bgMaskBtn.OnClick(OnClickCloseBtn);
        IsInit = true;
    }

    public void InitFromDefinition(ModalDialogDefinition definition)
    {
        if (definition is not UI_CommonEventDef info)
            return;
        (eventName, hasBought) = (info.eventName, false);
        OnRefresh();
    }

    public override void OnRefresh()
    {
        if (eventName.Length == 0)
            return;
        string name = KXEventManager.GetConfig<string>(eventName, "eventLuckyBagName") is { Length: > 0 } term
            ? LocalizedText.Get(term)
            : "";
        titleLabel.Text = LocalizedText.Get("Script/Event_Gacha_Title").Replace("{0}", name, StringComparison.Ordinal);
        string scoreItem = KXEventManager.GetMainSetting_String(eventName, "baseScoreItem");
        for (int i = 1; i <= cards.Count; i++)
            cards[i - 1]
                .SetPackInfo(
                    EventLuckyBagManager.GetBag(eventName, i),
                    scoreItem,
                    EventLuckyBagManager.GetCost(eventName, i),
                    OnClickBuyBtn,
                    i == EventLuckyBagManager.FreeBag ? OnClickWatchADBtn : null
                );
        UpdateCountdownState(forceReset: true);
    }

    [Authored]
    public void OnClickCloseBtn() => UIManager.Instance?.CloseUIPanel(this, showLastUI: true);

    protected override void OnFrame() => UpdateCountdownState(forceReset: false);

    private void UpdateCountdownState(bool forceReset)
    {
        timer += Session.Clock.UnscaledFrameTime;
        if (timer <= 1 && !forceReset || !IsInit || eventName.Length == 0)
            return;
        timer = 0;
        var left = EventLuckyBagManager.GetCountDownTimeSpan(eventName);
        cards[0]
            .SetFreeBuyBtnCountDown(
                left > TimeSpan.Zero ? UIUtil.GetFormatTime(left).SpaceUnits() : "",
                EventLuckyBagManager.GetCost(eventName, EventLuckyBagManager.FreeBag)
            );
    }

    private void OnClickBuyBtn(UI_LuckyBagCard card)
    {
        int index = cards.IndexOf(card) + 1;
        int cost = EventLuckyBagManager.GetCost(eventName, index);
        if (hasBought || cost > 0 && !Currencies.CanAffordOrTip(CurrencyID.Premium, cost))
            return;
        string bag = EventLuckyBagManager.GetBag(eventName, index);
        if (cost <= 0)
        {
            Buy();
            return;
        }
        var item = MatchObjectDefinition.GetDefinition(bag);
        UIManager.Show(
            ModalDialogDefinition.Presets.PurchaseConfirmation(
                LocalizedText.Dialog_ConfirmPurchase_Header,
                LocalizedText.Dialog_ConfirmPurchase_Body.Replace("{NAME}", item?.Name ?? "", StringComparison.Ordinal),
                CurrencyID.Premium,
                cost,
                true,
                item,
                true,
                Buy,
                null
            ),
            ShowUIType.AddFirst
        );

        void Buy()
        {
            if (hasBought || !EventLuckyBagManager.CompleteBuy(index, eventName, bag))
                return;
            hasBought = true;
            UIManager.Instance!.CloseAllUI(true);
        }
    }

    private void OnClickWatchADBtn()
    {
        string watchedFor = eventName;
        UIManager.Show(
            new UIPanelData_AD(
                LocalizedText.Get("Script/RV_VideoRewards_Button"),
                LocalizedText.Get("Script/RV_EventChestSpeed_GetDialog_Body"),
                AdManager.ADTag.EventFreeCard,
                useIntervel: true,
                "ADKey_ColorBubbleFreeCard",
                () =>
                {
                    EventLuckyBagManager.ShortenWait(watchedFor);
                    if (this.Exists())
                        OnRefresh();
                }
            ),
            UILayer.Normal,
            ShowUIType.AddFirst
        );
    }
}
