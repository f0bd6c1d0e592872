namespace Zuvivi.Stores;

/// <summary>The rewards that a slot of the free-choice store offers.</summary>
public sealed class FreeChoiceStorePoolData : IRemoteValue
{
    public string? GroupId;

    /// <summary>Pairs of name and count.</summary>
    public string? Rewards;

    public void Check(RemoteCheck check) => check.Rewards(Rewards);
}
