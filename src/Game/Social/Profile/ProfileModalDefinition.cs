namespace Zuvivi.Social;

/// <summary>Opens the player's profile, or with <paramref name="showExtraInfo"/> another player's.</summary>
/// <param name="curFirebaseId">The other player's user id; for a visited camp, the friend tag.</param>
/// <param name="rankCampName">The camp name that a ranking knows.</param>
/// <param name="rankAvatarUrl">The portrait that a ranking knows.</param>
public sealed class ProfileModalDefinition(
    bool showExtraInfo = false,
    string curFirebaseId = "",
    string rankCampName = "",
    string rankAvatarUrl = ""
) : ModalDialogDefinition("UIPanel_EditProfile_new")
{
    public bool showExtraInfo { get; } = showExtraInfo;

    public string curFirebaseId { get; } = curFirebaseId;

    public string rankCampName { get; } = rankCampName;

    public string rankAvatarUrl { get; } = rankAvatarUrl;

    public bool isVisitCamp { get; set; }

    public bool isSocialFirend { get; set; }
}
