namespace Zuvivi.Events;

/// <summary>The rank charts.</summary>
[Pending]
public sealed partial class EventLevelFirestoreRank : SingletonClass<EventLevelFirestoreRank>
{
    public void ResponseRankInit(Dictionary<string, object?> resultDic)
    {
    }

    public void ResponseGetRankList(Dictionary<string, object?> resultDic)
    {
    }
}
