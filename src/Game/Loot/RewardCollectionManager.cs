namespace Zuvivi.Loot;

/// <summary>Rewards on the screen that wait to be collected.</summary>
public sealed partial class RewardCollectionManager : SingletonClass<RewardCollectionManager>
{
    [Pending] public void CheckIfShowLevelPanel() { }
    [Pending] public void CheckIfNeedSendPanel() { }
}
