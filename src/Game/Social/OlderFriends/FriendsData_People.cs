namespace Zuvivi.Social;

/// <summary>A player with the figures of their camp.</summary>
public record FriendsData_People(
    string? UID = "",
    string? Name = "",
    string? IconSpriteName = "",
    int PowerCount = 0,
    int StarCount = 0,
    int Score = 0
) : FriendsDataCore(UID, Name, IconSpriteName);
