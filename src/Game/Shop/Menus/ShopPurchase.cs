namespace Zuvivi.Shop;

/// <summary>One purchase of a shop row, from the tap to the payment. Its price is fixed at the tap: shown, confirmed and charged are one number.</summary>
/// <param name="storeType">The shop's name in the store funnel event.</param>
public sealed class ShopPurchase(ShopRow row, int price, string storeType)
{
    private bool isOpen = true;

    public MatchObjectDefinition Item { get; } = row.ObjectDef!;

    public int Price => price;

    /// <summary>Its confirmation dialog is open. A dialog that was swept off the stack never cancels, so the stack is asked too.</summary>
    public bool IsInProgress => isOpen && UIManager.ContainesUI("UIPanel_ConfirmPurchase");

    /// <summary>Checks the price, asks first when it is in gems, and then completes the purchase inside one save.</summary>
    /// <param name="complete">Delivers the goods and calls <see cref="Charge"/>.</param>
    public void Begin(Action<ShopPurchase> complete, ShowUIType showType = ShowUIType.AddFirst)
    {
        SendFunnelEvent(TQConsts.STORE_FUNNEL_EVENT_TYPE__ITEM_CLICKED);
        if (!CanPayOrTip())
            return;
        if (row.CurrencyType != CurrencyID.Premium || price < 1)
        {
            Complete();
            return;
        }
        string question = LocalizedText.Dialog_ConfirmPurchase_Body.Replace("{NAME}", Item.Name, StringComparison.Ordinal);
        UIManager.Show(
            ModalDialogDefinition.Presets.PurchaseConfirmation(
                LocalizedText.Dialog_ConfirmPurchase_Header,
                question,
                row.CurrencyType,
                price,
                true,
                Item,
                true,
                Complete,
                () => isOpen = false
            ),
            showType,
            hideFirstUI: false
        );

        void Complete()
        {
            if (!isOpen || !CanPayOrTip())
                return;
            isOpen = false;
            using var save = QVSaveLoad.Together();
            complete(this);
        }
    }

    /// <param name="reason">The item's id is appended to it.</param>
    public void Charge(string reason)
    {
        AudioManager.Play(AudioManager.SFX_BuyFromShop);
        Currencies.Charge(row.CurrencyType, price, reason + Item.TemplateName);
    }

    /// <summary>Tells the purchase history, analytics and the daily tasks.</summary>
    public void Report(string shopType, int reportedCost)
    {
        PurchaseHistoryManager.IncPurchaseCount(Item.Name);
        QVAnalyticsHelper.TrackNormalShopInfo(shopType, Item.TemplateName, row.CurrencyType.ToString(), reportedCost);
        GameActionHandler.RegisterAction_DailyTask(GameActionTypeID.Shop, null, 1);
    }

    public void ReportToActivities()
    {
        if (row.CurrencyType == CurrencyID.Emblems)
        {
            GameTaskHandler.TryTriggerAction(GameActionTypeID.UberShopBuyByCoin, Item);
            GameTaskHandler.TryTriggerAction(GameActionTypeID.UberShopCostByCoin, price, isTotal: false);
        }
        GameTaskHandler.TryTriggerAction(GameActionTypeID.UberShopBuy, Item);
    }

    public void SendFunnelEvent(string type) => QVAnalyticsHelper.SendStoreFunnelEvent(storeType, type, Item, -1, Billing.FunnelScreen);

    private bool CanPayOrTip()
    {
        if (Currencies.CanAfford(row.CurrencyType, price))
            return true;
        isOpen = false;
        if (row.CurrencyType == CurrencyID.Premium)
        {
            Currencies.ShowNotEnoughPremiumCurrency();
            SendFunnelEvent(TQConsts.STORE_FUNNEL_EVENT_TYPE__FAIL);
            QVAnalyticsHelper.ia_analysis_action("ia_gems_lack");
            return false;
        }
        bool isCoins = row.CurrencyType == CurrencyID.Emblems;
        QVAnalyticsHelper.ia_analysis_action(isCoins ? "ia_coins_lack" : "ia_stone_lack");
        Toast.ShowTip(isCoins ? LanguageConsts.Task_Result_Less_Gold : "TaskResult/LessWood", InfoTextColorID.Red, TextTypeID.LocKey);
        return false;
    }
}
