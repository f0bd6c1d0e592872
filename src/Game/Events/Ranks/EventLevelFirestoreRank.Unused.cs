namespace Zuvivi.Events;

// The game itself doesn't call these.
public sealed partial class EventLevelFirestoreRank
{
    public void ResponseRankUpdate(Dictionary<string, object?> dict) => LogReply(Rank_Func_Update);

    public void ResponseRankUpdateProfile(Dictionary<string, object?> dict) => LogReply(Rank_Func_UpdateProfile);

    public void ResponseGetRankReward(Dictionary<string, object?> dict) => LogReply(Rank_Func_GetReward);
}
