namespace Zuvivi.Stores;

/// <summary>The pools of the free-choice store; of two with one id the later counts.</summary>
[RemoteValue(RemoteConfig.FreeChoiceStorePool)]
public sealed class FreeChoiceStorePools : List<FreeChoiceStorePoolData>, IRemoteValue
{
    public void Check(RemoteCheck check) => ForEach(pool => check.Member(pool, "a pool"));
}
