namespace Zuvivi.Offers;

/// <summary>
/// The right side of the gift center for one kind of offer. It stands on the root of a template of 1120 by 740 units,
/// which <see cref="UIPanel_GiftCenter.PageTemplate"/> names.
/// </summary>
public abstract class GiftCenterPage : Component
{
    /// <summary>Fills the page, whenever it is shown or refreshed.</summary>
    public abstract void OnStart(PackManager.PackKind kind);
}
