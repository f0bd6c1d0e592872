namespace Zuvivi.Social;

/// <summary>The player's own profile and friends.</summary>
public partial interface ISocialModuleFriendService;

/// <summary>The friend service over local data.</summary>
[Pending]
public sealed partial class QVNakamaFriendService : AbstractService, ISocialModuleFriendService, IService;
