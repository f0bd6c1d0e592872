namespace Zuvivi.Offers;

/// <summary>A named set of things that is sold or given.</summary>
public sealed partial class BundleData
{
    public string ID = "";
    public List<BundleItem> BundleItems = [];
}
