namespace Zuvivi.Goals;

public sealed partial class FreshmanRewardSystem
{
    [Pending] public void SetAndSaveUnlockInfinityEnergyDate(DateTime date) { }
}
