namespace Zuvivi.Stores;

/// <summary>The configurations of the free-choice store; the first one whose conditions hold is in force.</summary>
[RemoteValue(RemoteConfig.FreeChoiceStore_New_928)]
public sealed class FreeChoiceStoreConfigs : List<FreeChoiceStoreCfgData>, IRemoteValue
{
    public void Check(RemoteCheck check) => ForEach(config => check.Member(config, "a configuration"));
}
