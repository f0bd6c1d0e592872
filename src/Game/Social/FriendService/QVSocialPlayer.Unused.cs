namespace Zuvivi.Social;

/// <summary>A player in a social list.</summary>
public sealed record QVSocialPlayer(
    string PlayerID = "",
    string PlayerTag = "",
    string PlayerName = "",
    string CampName = "",
    string ProfilePictureURL = "",
    int ZuviviPower = 0,
    int ZuvivisDiscovered = 0,
    int Score = 0,
    int StarCount = 0,
    string BestLevelID = "",
    bool IsOwnProfile = false
);
