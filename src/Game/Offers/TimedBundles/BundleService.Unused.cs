namespace Zuvivi.Offers;

// The game itself doesn't call these.
public sealed partial class BundleService
{
    /// <summary>Stores a status; it is read when the table is built again.</summary>
    public void SetBundleStatus(string? id, BundleStatus status)
    {
        if (GetBundle(id) is { } bundle)
            PersistencyService.Instance.SetInt(StatusKey + bundle.ID, (int)status);
    }
}
