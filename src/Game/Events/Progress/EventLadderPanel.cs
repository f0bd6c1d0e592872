/*
 * Holds the state and life cycle that ladder panels build on. InitFromDefinition sets the event
 * name and its pass pack, OnShowBegin draws the parts that stay fixed and subscribes to payments,
 * and Refresh redraws what a purchase or a new score can change. Pass state, gem price and reached
 * level are read from the managers on each access, so nothing here has to be kept in step with
 * them. The base Refresh covers the score, the lock and the bars; reward cells and the ticket's
 * price are not filled here.
 */
namespace Zuvivi.Events;

/// <summary>What the panels with an event's ladder share: the event's look, its score, both rows of rewards and the gold pass.</summary>
public abstract class EventLadderPanel : PopupUIBase, IModalDialog
{
    private const int PassPictureSize = 256;

    protected string eventName { get; private set; } = "";
    protected PremiumCurrencyPackDefinition packDef { get; private set; } = null!;

    [Authored]
    protected Label titleLabel { get; set; } = null!;

    [Authored]
    protected EventLadder ladder { get; set; } = null!;

    [Authored]
    protected EventTicket ticket { get; set; } = null!;

    [Authored]
    protected EventStage stage { get; set; } = null!;

    [Authored]
    protected Label scoreLabel { get; set; } = null!;

    [Authored]
    protected KitIcon scoreIcon { get; set; } = null!;

    [Authored]
    protected SceneObject goldLock { get; set; } = null!;

    protected int ReachedLevel => KXEventManager.GetProgressMaxLevel(eventName);
    protected bool HasPass => EventRecorder.GetKXEventGoldPassState(eventName);
    /// <summary>
    /// A missing or negative price becomes 0, which stands for a store purchase in the dialog.
    /// ShowsSaleBadge looks at the raw value, so a price of exactly 0 still rules out the badge.
    /// </summary>
    protected int GemCost => Math.Max(EventGoldPassManager.GetGemCost(eventName) ?? 0, 0);

    /// <summary>Only a pass without any gem price takes part in sales.</summary>
    protected bool ShowsSaleBadge => !HasPass && EventGoldPassManager.GetGemCost(eventName) is null;

    /// <summary>
    /// An event without active info gets the epoch, a moment long past, so a countdown to it has
    /// already ended.
    /// </summary>
    protected DateTime EndTime => KXEventManager.GetActiveInfo(eventName)?.GetEndTimeWhenIsRun() ?? TimeUtils.EpochTime;

    public override void InitPanel()
    {
        base.InitPanel();
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
    }

    public virtual void InitFromDefinition(ModalDialogDefinition definition)
    {
        // The name has to be set first, because TryInitPackDef builds the pack from it. A
        // definition of another type makes the cast throw.
        eventName = ((UI_CommonEventDef)definition).eventName;
        packDef = TryInitPackDef();
    }

    public PremiumCurrencyPackDefinition TryInitPackDef() => EventGoldPassManager.CreatePack(eventName);

    public override void OnShowBegin()
    {
        // Removing a handler that is not there does nothing, so this pair leaves one subscription
        // even if the panel is shown twice without being hidden.
        Billing.OnPaySuccessAction -= OnPaid;
        Billing.OnPaySuccessAction += OnPaid;
        titleLabel.Text = EventStage.TitleOf(eventName);
        stage.Show(eventName);
        EventStage.ShowItem(scoreIcon, eventName, "baseScoreItem");
        Refresh();
    }

    public override void OnHideBegin()
    {
        Billing.OnPaySuccessAction -= OnPaid;
        ticket.StopRing();
    }

    /// <summary>Refreshes the panel from the event's records, e.g. after a purchase.</summary>
    protected virtual void Refresh()
    {
        scoreLabel.Text = EventRecorder.GetScore(eventName).ToThousandthString();
        goldLock.SetActive(!HasPass);
        ladder.SetSliders(eventName);
    }

    protected override void OnDestroyed()
    {
        // A panel can be destroyed without being hidden first; the static event would then keep it
        // alive and call Refresh on it.
        Billing.OnPaySuccessAction -= OnPaid;
        base.OnDestroyed();
    }

    /// <summary>Asks whether to buy the gold pass.</summary>
    protected void AskForPass(Action confirmed)
    {
        var question = ModalGeneric2ButtonDefinition.Presets.Simple2Button(
            LocalizedText.Get("Script/Event_GoldenTicket_Title"),
            LocalizedText.Get("Script/Event_GoldenTicket_Body"),
            UIUtil.GetBillingIdPrice(packDef) ?? "",
            true,
            confirmed,
            "Leaf Button Blue"
        );
        // If no panel opens, or one of another type does, the pass picture and the gem price are
        // skipped.
        if (
            UIManager.Instance!.OpenUIPanel(question, UILayer.PopupFront, ShowUIType.AddFirst, false)
            is not Component_ModalDialog2ButtonPlain dialog
        )
            return;
        dialog.SetSprite("GoldPass", new Vector2(PassPictureSize));
        dialog.SetPaymentIconState(ShowsSaleBadge, packDef);
        dialog.ChangeToGemPay(GemCost > 0, GemCost.ToThousandthString());
    }

    protected void BuyPassForGems(int gemCost)
    {
        // The event's end closes the panel under the open question.
        if (EventGoldPassManager.Instance.BuyForGems(eventName, gemCost) && this.Exists())
            Refresh();
    }

    /// <summary>The pass's hook records the purchase and pays the rewards once the store has answered.</summary>
    protected void BuyPassInStore()
    {
        // A pass already owned, or a store that is not ready, ends the call without any message.
        if (!Game.CanMakePurchase)
            Game.ShowDisabledMakePurchasePrompt();
        else if (!HasPass && Billing.Ready)
            Billing.TryMakePurchase(packDef);
    }

    /// <summary>
    /// The pack is not compared with packDef: a purchase of anything else just redraws the current
    /// state.
    /// </summary>
    private void OnPaid(PremiumCurrencyPackDefinition pack) => Refresh();
}
