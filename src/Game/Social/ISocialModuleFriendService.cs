namespace Zuvivi.Social;

public partial interface ISocialModuleFriendService
{
    /// <summary>The player's own model.</summary>
    QVUserModel? GetMyUserModel();

    /// <summary>The player has a model with a camp's name.</summary>
    bool HasCampProfileBeenSet();
}

public sealed partial class QVNakamaFriendService
{
    [Pending]
    public QVUserModel? GetMyUserModel() => null;

    [Pending]
    public bool HasCampProfileBeenSet() => false;
}
