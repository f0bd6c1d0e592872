/*
 * Names the three values kept for an ad shop task and resolves item keys to those names through
 * SaveRecord.KeyName.
 */
namespace Zuvivi.Player;

/// <summary>The keys of one task's counters.</summary>
public sealed class SyncData_ADShopInfo : QVSyncObject
{
    public enum Keys
    {
        taskKey,
        todayTotalCollectTimes,
        todayTotalWatchADTimes,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
