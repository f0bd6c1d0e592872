namespace Zuvivi.Offers;

/// <summary>Packs that are offered for a time.</summary>
public partial interface IBundleService;

/// <summary>The timed packs: none.</summary>
[Pending]
public sealed partial class BundleService : AbstractService, IBundleService, IService;
