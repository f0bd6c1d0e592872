namespace Zuvivi.Shop;

// What the cloud copy needs.
public static partial class Billing
{
    [Pending] public static void OnPaymentEventSuccess(int billingId) { }
}
