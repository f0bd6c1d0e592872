namespace Zuvivi.Offers;

public enum BundleStatus
{
    DEACTIVE = 0,
    ACTIVE = 1,
    PURCHASED = 2,
    EXPIRED = 3,
}

/// <summary>The bundles that chests on the board hand out, and their countdowns.</summary>
public interface IBundleService
{
    void AddBundle(BundleData? bundle);

    /// <summary>Null for an unknown id. The lookup is case-insensitive.</summary>
    BundleData? GetBundle(string? id);

    BundleStatus GetBundleStatus(string? id);

    void RefreshBundleData();

    /// <summary>A running countdown is never restarted.</summary>
    /// <param name="id">In lower case.</param>
    /// <param name="listen">Records and reports the expiry.</param>
    void StartBundleTimer(string id, bool listen);

    void StopBundleTimer(string? id);

    /// <summary>Puts a bundle's items into a chest. Currencies are left to the caller.</summary>
    void CreateLootContentsFromBundle(BundleData bundle, DrawnObject chest);
}
