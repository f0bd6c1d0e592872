namespace Zuvivi.Events;

/// <summary>The last offer of an ended event: the next level's reward for gems, and the gold pass.</summary>
public sealed class UIPanel_EventEndPack : EventLadderPanel
{
    [Names(ContentKind.Panel)]
    public const string Panel = "UIPanel_EventEndPack";

    // Single precision: as a double, 100 missing points would cost 15 gems.
    private const float GemsPerPoint = 0.14f;

    private bool hadPass;

    [Authored]
    private KitPrice buyBtn { get; set; } = null!;

    [Authored]
    private Label nextLabel { get; set; } = null!;

    [Authored]
    private SceneObject allGetLabel { get; set; } = null!;

    private bool IsBought => EventRecorder.GetKXEventEndPackBuyState(eventName);
    private bool HasReachedAll => ReachedLevel >= EventLadder.Levels;
    private bool IsOnOffer => !HasReachedAll && !IsBought;
    private int Price => NextStepPrice(eventName);

    public static int PriceOf(int missingPoints) => Math.Max((int)MathF.Ceiling(missingPoints * GemsPerPoint), 1);

    /// <summary>The offers after an event come only once, so leaving them is confirmed.</summary>
    public static void AskToLeave(string question, Action leave) =>
        UIManager.Show(
            new UIPanelData_CommonPopupDoubleBtn(
                LocalizedText.Get("Script/Event/TaskScheduleReward/Title"),
                question,
                UIBtnType.Red,
                LocalizedText.Button_Okay,
                UIBtnType.Green,
                LocalizedText.Get("UI/Btn/No"),
                leave
            ),
            UILayer.Normal
        );

    /// <summary>The player has the gems for the next step, or the vouchers for the gold pass.</summary>
    public static bool CanPay(string eventName) =>
        KXEventManager.GetProgressMaxLevel(eventName) < EventLadder.Levels
            && Currencies.CanAfford(CurrencyID.Premium, NextStepPrice(eventName))
        || !EventRecorder.GetKXEventGoldPassState(eventName) && Billing.MayOffer(EventGoldPassManager.CreatePack(eventName));

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Unique, UITweenSpeed.Slow, UIMultiOpenType.OnlyOne, UICycleType.Destory);
    }

    public override void InitFromDefinition(ModalDialogDefinition definition)
    {
        base.InitFromDefinition(definition);
        hadPass = HasPass;
    }

    public override void ClickCloseBtnEvent() =>
        AskToLeave(LocalizedText.Thanksgiving_End_of_Event_Offer2_Confirm_Exit, OnClickConfirmPanelOkBtn);

    public void OnClickConfirmPanelOkBtn() => base.ClickCloseBtnEvent();

    public void OnClickTicketBtn() => BuyPassInStore();

    [Authored]
    public void ClickBuyBtn()
    {
        int price = Price;
        if (!IsOnOffer || !Currencies.CanAffordOrTip(CurrencyID.Premium, price))
            return;
        int next = ReachedLevel + 1;
        List<GiftReward> gifts = [KXEventManager.GetProgressGift(eventName, next)];
        using (QVSaveLoad.Together())
        {
            QVAnalyticsHelper.TrackKXEventBuy(eventName, "EndPack", "0", price, 0);
            Currencies.Charge(CurrencyID.Premium, price, "eventOver_buy");
            ClaimNextReward(gifts);
        }
        Refresh();
        if (HasPass)
            OnClickConfirmPanelOkBtn();
    }

    protected override void Refresh()
    {
        base.Refresh();
        ladder.SetRewardItem(eventName, ReachedLevel + (IsBought ? 1 : 0), null);
        ticket.Show(packDef, gemCost: 0, HasPass, OnClickTicketBtn);
        buyBtn.Button.SetInteractable(IsOnOffer);
        allGetLabel.SetActive(HasReachedAll);
        nextLabel.Object.SetActive(!HasReachedAll);
        nextLabel.Text = IsBought ? LocalizedText.Get("UI/Event/NextLevelBought") : LocalizedText.Get("UI/Event/BuyNextLevel");
        if (IsOnOffer)
            ShowOffer(ladder.steps[ReachedLevel]);
        else
            buyBtn.Show(
                "icon_tick",
                IsBought ? LocalizedText.Get("Dialogs/Chest_Slot_Bought") : LocalizedText.Get("Misc/BringHomeMenu_Done")
            );
        if (HasPass && !hadPass && !IsOnOffer)
            OnClickConfirmPanelOkBtn();
        hadPass = HasPass;
    }

    private static int NextStepPrice(string eventName) =>
        PriceOf(
            KXEventManager.GetProgressScore(eventName, KXEventManager.GetProgressMaxLevel(eventName) + 1)
                - EventRecorder.GetScore(eventName)
        );

    private void ShowOffer(EventLadderStep next)
    {
        buyBtn.Show(CurrencyID.Premium, Price);
        next.normalCell.Highlight();
        if (HasPass)
            next.goldCell.Highlight();
    }

    private void ClaimNextReward(List<GiftReward> gifts)
    {
        EventRecorder.SetKXEventEndPackBuyState(eventName, true);
        gifts.AddRange(EventGoldPassManager.TakeOwedRewards(eventName));
        GameRewardHelper.GrantAtHome(gifts, KXEventManager.OrbLabel, eventName);
        QVSaveLoad.SavePlayerData();
    }
}
