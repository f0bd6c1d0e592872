namespace Zuvivi.Social;

public partial interface ISocialModuleFriendService
{
    /// <summary>The player's own model.</summary>
    QVUserModel.Player? GetMyUserModel();

    /// <summary>The player has a model with a camp's name.</summary>
    bool HasCampProfileBeenSet();

    /// <summary>Players can have friends.</summary>
    bool IsSocialModuleEnabled { get; }
}

public sealed partial class QVNakamaFriendService
{
    [Pending] public bool IsSocialModuleEnabled => false;

    [Pending]
    public QVUserModel.Player? GetMyUserModel() => null;

    [Pending]
    public bool HasCampProfileBeenSet() => false;
}
