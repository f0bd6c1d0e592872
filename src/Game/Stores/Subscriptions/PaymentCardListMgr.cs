namespace Zuvivi.Stores;

/// <summary>The cards that pay out day by day.</summary>
public sealed partial class PaymentCardListMgr : SingletonClass<PaymentCardListMgr>
{
    [Pending] public void CheckBtnState() { }

    [Pending] public void IsNewDayStart() { }
    [Pending] public void TryMigrateOldToNew() { }
    [Pending] public void OnPaySuccess(PremiumCurrencyPackDefinition pack) { }
    [Pending] public void OpenPanel() { }
    [Pending] public bool IsValid(PaymentCardType type) => false;
    [Pending] public void BuyCard(PaymentCardType type) { }
    [Pending] public bool PaymentCardIsBuy(PaymentCardType type) => false;
    public enum PaymentCardType { GemMonthly = 0, BpWeekly = 1, ArrangeMonthly = 2 }
}
