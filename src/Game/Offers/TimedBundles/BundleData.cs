namespace Zuvivi.Offers;

public enum BundleType
{
    STARTER_BUNDLE = 0,
    ENABLE_BY_RULE = 1,
}

/// <summary>A named set of items that a chest on the board sells or gives.</summary>
public sealed class BundleData
{
    /// <summary>In lower case. It is also the id of the bundle's timer.</summary>
    public string ID = "";
    public string NameLocKey = "";
    public string? DescriptionLocKey;
    public BundleType Type;
    public BundleConfig Config = new();
    public BundleEnableConfig EnableConfig = new();
    public List<BundleItem> BundleItems = [];

    /// <summary>An item that is listed already grows by the new amount.</summary>
    public void AddBundleItem(BundleItem item)
    {
        if (BundleItems.Find(listed => listed.BundleItemID == item.BundleItemID) is { } same)
            same.Amount += item.Amount;
        else
            BundleItems.Add(item);
    }
}
