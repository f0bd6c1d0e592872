namespace Zuvivi.Goals;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class FreshmanRewardSystem
{
    public bool IsFinishInfinityEnergy => _collectEnergyDays >= EnergyDays || !hasEnergyReward;

    public bool IsFinishToday => IsToday();

    /// <summary>The day after the last collection.</summary>
    public DateTime GetLastCollectEnergyTime() => _lastCollectedInfinityEnergyDate.Date.AddDays(1);
}
