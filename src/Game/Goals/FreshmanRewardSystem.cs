namespace Zuvivi.Goals;

/// <summary>What new players get in their first days.</summary>
public sealed partial class FreshmanRewardSystem : SingletonClass<FreshmanRewardSystem>
{
    [Pending] public void UpdateFreshmanEnergyOnlineTime() { }
}
