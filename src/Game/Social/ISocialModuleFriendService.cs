namespace Zuvivi.Social;

public partial interface ISocialModuleFriendService
{
    /// <summary>The player's own model.</summary>
    QVUserModel? GetMyUserModel();
}

public sealed partial class QVNakamaFriendService
{
    [Pending]
    public QVUserModel? GetMyUserModel() => null;
}
