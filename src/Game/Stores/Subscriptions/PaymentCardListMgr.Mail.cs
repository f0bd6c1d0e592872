namespace Zuvivi.Stores;

public sealed partial class PaymentCardListMgr
{
    [Pending] public void ActiveCard(PaymentCardType type) { }
}
