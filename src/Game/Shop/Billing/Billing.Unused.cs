namespace Zuvivi.Shop;

// Members of the agreed interface that the game itself doesn't use.
public static partial class Billing
{
    public static void OnInitializeFailed(string reason)
    {
        Session.Log.Error("BILLING ERROR - OnInitializeFailed with reason:" + reason);
        My.State = BillingStateID.Error;
    }
}
