namespace Zuvivi.Offers;

public partial interface IBundleService
{
    /// <summary>A named set of things; none for an unknown id.</summary>
    BundleData? GetBundle(string id);

    void StartBundleTimer(string id, TimerCallback? listen = null);

    /// <summary>Puts what a bundle holds into a chest.</summary>
    void CreateLootContentsFromBundle(BundleData bundle, DrawnObject chest);
    void StopBundleTimer(string id);
}
