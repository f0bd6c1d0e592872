namespace Zuvivi.Stores;

public sealed partial class PaymentCardListMgr
{
    public enum PaymentCardType
    {
        GemMonthly = 0,
        BpWeekly = 1,
        ArrangeMonthly = 2,
    }

    [Pending] public void ActiveCard(PaymentCardType type) { }
}
