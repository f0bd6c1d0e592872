namespace Zuvivi.Events;

public sealed partial class EventRankManager
{
    [Pending] public void InitRankInfo() { }
    [Pending] public void TryGetRankRewardConfig() { }
    [Pending] public void SetGroupID(string eventName, string groupID) { }
}
