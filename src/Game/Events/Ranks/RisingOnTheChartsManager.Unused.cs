namespace Zuvivi.Events;

// The game itself doesn't call these.
public sealed partial class RisingOnTheChartsManager
{
    public static RankType GetRankTypeFromEventId(string eventId) =>
        Enum.GetValues<RankType>().FirstOrDefault(type => GetRankTypeName(type) == eventId);

    public static bool IsNormalRank(string eventId, out RankType rankType) => (rankType = GetRankTypeFromEventId(eventId)) != RankType.None;

    public string GetCurRankId(RankType rankType) => Find(rankType)?.GetCurRankId() ?? "";

    public void SetCurRankId(RankType rankType, string curRankId) => Change(rankType, data => data.SetRankId(curRankId));

    public List<BaseRankData>? GetRankList(RankType rankType) => Find(rankType)?.GetRankList();

    public void SetRankList(RankType rankType, List<Dictionary<string, object?>> dataList) => Find(rankType)?.SetRankList(dataList);

    public void CheckRank(RankType rankType, bool ignoreElfPower) => TryInitRank(rankType, ignoreElfPower);

    public void TryTriggerRank_MergeChallenge()
    {
        if (!GetRankState_MergeChallenge())
            TryInitRank(RankType.MergeChallenge, false);
    }

    public static string GetRankRewardMailBody(RankType rankType) => "";

    /// <summary>Mails a place's reward from the game's side. Not for runs that the rank service pays.</summary>
    public void ClaimRankReward(RankType rankType, int rank)
    {
        using var save = QVSaveLoad.Together();
        if (GetRankReward(rankType, rank) is { Count: > 0 } rewards)
        {
            MailUtil.SendLocalCommonRewardMail(
                GetRankKeyName(rankType, GetEndTime(rankType)) + " place",
                rewards.Select(static reward => ("", reward)),
                GetRankRewardMailBody(rankType),
                MailDays
            );
            Track(rankType, QVAnalyticsHelper.ActionType.ClaimReward, "rank", rank);
        }
        RankRewardHasClaimed(rankType);
    }

    public void RankRewardHasClaimed(RankType rankType) => Change(rankType, data => data.RiseRankReward(rankType));
}
