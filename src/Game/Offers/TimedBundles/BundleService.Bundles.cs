namespace Zuvivi.Offers;

public sealed partial class BundleService
{
    [Pending] public BundleData? GetBundle(string id) => null;
    [Pending] public void StartBundleTimer(string id, TimerCallback? listen = null) { }
    [Pending] public void CreateLootContentsFromBundle(BundleData bundle, DrawnObject chest) { }
    [Pending] public void StopBundleTimer(string id) { }
}
