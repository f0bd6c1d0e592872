namespace Zuvivi.Events;

public sealed partial class EventRankManager
{
    [Pending] public void InitRankInfo() { }
}
