namespace Zuvivi.Shop;

// The game itself doesn't call these.
public sealed partial class DailyPass
{
    public static void NewDailyPassPurchased(PremiumCurrencyPackDefinition pack)
    {
        if (Instance is { DaysLeftToCollect: > 0 })
        {
            GuiManager.ErrorMessage("New Daily Pass purchased while there is an existing one still. This should not be possible.");
            return;
        }
        if (!pack.IsSubscription)
            GuiManager.ErrorMessage("Trying to init a Daily Pass with a PremiumCurrencyDef that isn't a subscription.");
        Instance = new DailyPass(pack);
        UIManager.Instance?.CloseUIPanel_StackFirst();
        PaymentCardListMgr.Instance.OpenPanel();
    }

    public static void ShowDailyGemsCollectedDialogAndTryGiveGems()
    {
        if (Instance is not { } pass)
            return;
        pass.TryGiveTodaysGems();
        Toast.ShowTip(LocalizedText.Get("Script/RV_ChestRoom_Claimed"), InfoTextColorID.Green);
        PremiumShopSystem.Instance.RefreshShowMainPanelTip();
    }

    public static void Debug_ClearDailyPass() => Instance = null;

    public static void Debug_SetDaysLeft(int days) => Instance?.record.DaysLeftToCollect = days;

    public static void Debug_SetTodayAsNotCollected()
    {
        if (!HasGemsToCollectToday())
            Instance?.record.LastCollectedTime = QVDate.UtcNow.AddDays(-1);
    }
}
