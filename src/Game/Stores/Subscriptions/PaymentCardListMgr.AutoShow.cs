namespace Zuvivi.Stores;

public sealed partial class PaymentCardListMgr
{
    [Pending] public bool IsGemMonthlyBought => false;
    [Pending] public void OpenPanel() { }
}
