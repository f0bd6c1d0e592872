namespace Zuvivi.Shop;

/// <summary>Whether packs can be bought yet.</summary>
public enum BillingStateID
{
    Initializing = 0,
    Ready = 1,
    Error = 2,
}
