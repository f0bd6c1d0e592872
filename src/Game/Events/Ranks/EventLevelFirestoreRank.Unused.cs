namespace Zuvivi.Events;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class EventLevelFirestoreRank
{
    public void ResponseRankUpdate(Dictionary<string, object?> dict) => LogReply(Rank_Func_Update);

    public void ResponseRankUpdateProfile(Dictionary<string, object?> dict) => LogReply(Rank_Func_UpdateProfile);

    public void ResponseGetRankReward(Dictionary<string, object?> dict) => LogReply(Rank_Func_GetReward);
}
