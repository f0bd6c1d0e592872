namespace Zuvivi.Goals;

// The game itself doesn't call these.
public sealed partial class FreshmanRewardSystem
{
    public bool IsFinishInfinityEnergy => _collectEnergyDays >= EnergyDays || !hasEnergyReward;

    public bool IsFinishToday => IsToday();

    /// <summary>The day after the last collection.</summary>
    public DateTime GetLastCollectEnergyTime() => _lastCollectedInfinityEnergyDate.Date.AddDays(1);
}
