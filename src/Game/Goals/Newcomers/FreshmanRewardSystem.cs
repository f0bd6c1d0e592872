namespace Zuvivi.Goals;

/// <summary>What new players get in their first days.</summary>
public sealed partial class FreshmanRewardSystem : SingletonClass<FreshmanRewardSystem>
{
    [Pending] public bool IsFreshman => false;
    [Pending] public bool GetConfigSuccess => false;
    [Pending] public int CurrentShowDayIndex => 0;
    [Pending] public bool CheckIfShowPip() => false;
    [Pending] public void CheckInfinityEnergy() { }

    [Pending] public void UpdateFreshmanEnergyOnlineTime() { }
}
