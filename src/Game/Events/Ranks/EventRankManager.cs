namespace Zuvivi.Events;

/// <summary>Leaderboards of events.</summary>
[Pending]
public sealed partial class EventRankManager : SingletonClass<EventRankManager>
{
    public void ResponseTryGetGroup(Dictionary<string, object?> resultDic)
    {
    }

    public void ResponseGetGroupList(Dictionary<string, object?> resultDic)
    {
    }

    [Pending] public void TryUploadRankSaveData() { }
}
