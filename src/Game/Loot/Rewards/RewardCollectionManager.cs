namespace Zuvivi.Loot;

/// <summary>Rewards on the screen that wait to be collected.</summary>
public sealed partial class RewardCollectionManager : SingletonClass<RewardCollectionManager>
{
    [Pending] public bool isEventRewards => false;
    [Pending] public bool isIconShopRewards => false;
    [Pending] public bool isLevelRewards => false;
    [Pending] public bool directSend => false;
    [Pending] public void SendAllReward() { }
    [Pending] public void CheckIfShowLevelPanel() { }
    [Pending] public void CheckIfNeedSendPanel() { }
}
