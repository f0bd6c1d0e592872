namespace Zuvivi.Shop;

// The game itself doesn't call these.
public static partial class Billing
{
    public static void OnInitializeFailed(string reason)
    {
        Session.Log.Error("BILLING ERROR - OnInitializeFailed with reason:" + reason);
        My.State = BillingStateID.Error;
    }
}
