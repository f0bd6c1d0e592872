namespace Zuvivi.Offers;

/// <summary>One thing in a pack.</summary>
[Pending]
public sealed partial class BundleItem;
