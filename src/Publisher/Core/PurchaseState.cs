namespace Zuvivi.Publisher;

/// <summary>How far a purchase has come.</summary>
internal enum PurchaseState
{
    Open,
    Paid,
    Delivered,
    Returned,
}
