namespace Zuvivi.Social;

/// <summary>The players of a social list.</summary>
public sealed record QVSocialPlayerList(List<QVSocialPlayer> PlayerList);
