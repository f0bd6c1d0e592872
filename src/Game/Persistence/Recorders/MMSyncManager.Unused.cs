namespace Zuvivi.Persistence;

/// <summary>The collection of rewards to be brought home.</summary>
public sealed class MMSyncManager : SingletonClass<MMSyncManager>
{
    public const string BRING_HOME_REWARD = "bringHomeReward";

    public MMSyncManager() => Initialize();

    public void Initialize() => MMUtils.CreateID(BRING_HOME_REWARD);
}
