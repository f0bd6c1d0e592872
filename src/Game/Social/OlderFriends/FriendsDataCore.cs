namespace Zuvivi.Social;

/// <summary>What every record of the older friends layer has.</summary>
public record FriendsDataCore(string? UID = "", string? Name = "", string? IconSpriteName = "");
