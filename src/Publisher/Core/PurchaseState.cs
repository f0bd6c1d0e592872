namespace Zuvivi.Publisher;

/// <summary>The state of a purchase.</summary>
internal enum PurchaseState
{
    Open,
    Paid,
    Delivered,
    Returned,
}
