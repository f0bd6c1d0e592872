namespace Zuvivi.Publisher;

/// <summary>One order of the shop.</summary>
internal sealed record Purchase(long Number, int BillingId, string Payload, int Vouchers, PurchaseState State);
