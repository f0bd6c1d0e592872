namespace Zuvivi.Player;

/// <summary>The keys of the list of rewards that wait for home.</summary>
public sealed class SyncData_HomeRewardList : QVSyncObject
{
    public enum Keys
    {
        PanelDelayBringHomeList,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
