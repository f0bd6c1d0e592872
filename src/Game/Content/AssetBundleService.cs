namespace Zuvivi.Content;

/// <summary>Opens bundles of content.</summary>
[Pending]
public sealed partial class AssetBundleService : IService;
