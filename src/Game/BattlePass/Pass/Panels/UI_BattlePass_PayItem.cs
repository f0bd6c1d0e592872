namespace Zuvivi.BattlePass;

/// <summary>The end of the track: one more reward in each row, for sale once the pass is complete.</summary>
public sealed class UI_BattlePass_PayItem : UIBase
{
    [Authored]
    private BattlePassRewardSlot upItem { get; set; } = null!;

    [Authored]
    private BattlePassRewardSlot downItem { get; set; } = null!;

    [Authored]
    private PackPriceButton upBuyBtn { get; set; } = null!;

    [Authored]
    private PackPriceButton downBuyBtn { get; set; } = null!;

    private static BattlePassActivity Pass => BattlePassActivity.Instance;

    /// <summary>Hides the card unless both offers have a reward for the month.</summary>
    public void Refresh()
    {
        Object.SetActive(Pass.GetLastCardReward(true) is not null && Pass.GetLastCardReward(false) is not null);
        if (!Object.Active)
            return;
        ShowOffer(upItem, upBuyBtn, isUp: true);
        ShowOffer(downItem, downBuyBtn, isUp: false);
    }

    /// <summary>The store has returned a price.</summary>
    public void OnStorePrice(int billingId)
    {
        if (PackOf(true)?.BillingID == $"{billingId}")
            ShowPrice(upBuyBtn, isUp: true);
        if (PackOf(false)?.BillingID == $"{billingId}")
            ShowPrice(downBuyBtn, isUp: false);
    }

    private static PremiumCurrencyPackDefinition? PackOf(bool isUp) =>
        isUp ? Pass.GetLastCardPackDef_Pay() : Pass.GetLastCardPackDef_Normal();

    private static void ShowOffer(BattlePassRewardSlot slot, PackPriceButton buy, bool isUp)
    {
        var state = BattlePassSystem.JudgeLastRewardCanPay(isUp);
        slot.Show(Pass.GetLastCardReward(isUp));
        slot.SetState(state);
        slot.SetClick(() => UIPanel_BattlePass.ShowRewardInfo(Pass.GetLastCardReward(isUp)));
        buy.Object.SetActive(state != BattlePassRewardState.AlreadyOpened);
        // The gold row's button explains its lock.
        buy.Button.SetInteractable(isUp || state == BattlePassRewardState.Ready);
        buy.Button.SetClick(() => PayLastReward(isUp));
        ShowPrice(buy, isUp);
        if (state == BattlePassRewardState.Ready)
            UIUtil.SearchMarketPaymentAsyn(PackOf(isUp));
    }

    private static void ShowPrice(PackPriceButton buy, bool isUp)
    {
        buy.HidePoints();
        if (BattlePassSystem.JudgeLastRewardCanPay(isUp) != BattlePassRewardState.Ready)
            buy.Price.Show("icon_lock", PremiumCurrencyPackDefinition.UnknownPrice);
        else if (BattlePassActivity.GetLastCardOffer(isUp) is { payType: BattlePassLastPayType.Gems } offer)
            buy.Price.Show(CurrencyID.Premium, offer.gemsCost);
        else if (PackOf(isUp) is { } pack)
            buy.Show(pack);
        else
            buy.ShowText(PremiumCurrencyPackDefinition.UnknownPrice);
    }

    private static void PayLastReward(bool isUp)
    {
        if (!Game.CanMakePurchase)
        {
            Game.ShowDisabledMakePurchasePrompt();
            return;
        }
        switch (BattlePassSystem.JudgeLastRewardCanPay(isUp))
        {
            case BattlePassRewardState.Ready when isUp:
                Pass.BuyLastCard_Pay();
                break;
            case BattlePassRewardState.Ready:
                Pass.BuyLastCard_Normal();
                break;
            case BattlePassRewardState.Lock when Pass.GetCurrentLevel() == BattlePassActivity.LEVEL_MAX:
                var notice = new UIPanelData_CommonPopupSmall(
                    "",
                    LocalizedText.Get("TaskResult/UnPayBattlePass"),
                    UIBtnType.Green,
                    LocalizedText.Get("Script/Button_Okay")
                );
                UIManager.Instance?.OpenUIPanel(notice, UILayer.PopupFront, ShowUIType.AddFirst, hideFirstUI: false);
                break;
        }
    }
}
