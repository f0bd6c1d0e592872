namespace Zuvivi.Offers;

public enum BundlePurchaseType
{
    FREE = 0,
    GEM = 1,
    IAP = 2,
}

/// <summary>How a bundle is sold.</summary>
public sealed class BundleConfig
{
    public BundlePurchaseType PurchaseType;
    public int GemCost;

    /// <summary>The save id of its pack in the catalog.</summary>
    public string? PremiumPackID;

    /// <summary>The chest that carries it on the board.</summary>
    public string? InGameItemID;

    /// <summary>How long the offer runs; -1 for no end.</summary>
    public double ExpireSeconds = -1;

    /// <summary>The bundle that is handed out instead when the offer ran out.</summary>
    public string? ExpiredBundleId;
}
