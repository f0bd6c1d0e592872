namespace Zuvivi.Events;

public sealed partial class EventRankManager
{
    [Pending] public bool EventIsUsingRank(string? eventName) => false;
}
