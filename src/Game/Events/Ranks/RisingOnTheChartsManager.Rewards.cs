using static Zuvivi.Events.RisingOnTheChartsData;

namespace Zuvivi.Events;

// The stage ladder and the rewards by place.
public sealed partial class RisingOnTheChartsManager
{
    private const int MailDays = 14;

    [return: Names(ContentKind.Term)]
    public static string GetRankProgressMailBody(RankType rankType) =>
        rankType switch
        {
            RankType.ElfPower => "RankUI/Mail/ElfPower",
            RankType.Merge => "RankUI/Mail/Merge",
            RankType.MergeChallenge => "RankUI/Mail",
            _ => "",
        };

    public List<ProgressData>? GetProgressInfoList(RankType rankType) => Find(rankType)?.GetProgressInfoList();

    public int GetProgressRiseLevel(RankType rankType) => Find(rankType)?.GetProgressRiseLevel() ?? 0;

    public int GetProgressActualLevel(RankType rankType, out int score, out int lastLevelScore) =>
        GetData(rankType).GetProgressActualLevel(out score, out lastLevelScore);

    public bool GetIconPipState(RankType rankType) => GetProgressActualLevel(rankType, out _, out _) > GetProgressRiseLevel(rankType);

    public List<GoodsData>? GetRankReward(RankType rankType, int rank) => Find(rankType)?.GetRankReward(rank);

    public bool GetRankHasReward(RankType rankType, int rank) => GetRankReward(rankType, rank) is { Count: > 0 };

    /// <summary>Claims every reached stage. Away from home the items are saved to be brought home.</summary>
    public void ClaimProgressReward(RankType rankType, bool byMail)
    {
        if (Find(rankType) is not { } data || data.GetCanClaimProgressRewards(out int level) is not { Count: > 0 } rewards)
            return;
        using var save = QVSaveLoad.Together();
        int first = data.GetProgressRiseLevel();
        for (int stage = first; stage < level; stage++)
            Track(rankType, QVAnalyticsHelper.ActionType.ClaimReward, "progress", data.GetProgressInfoList()[stage].Level);
        data.SetProgressRiseLevel(level);
        SaveData(rankType);
        if (byMail)
        {
            MailUtil.SendLocalCommonRewardMail(
                GetRankKeyName(rankType, data.GetEndTime()) + " stages",
                rewards.Select((reward, index) => ($"{first + index}", reward)),
                GetRankProgressMailBody(rankType),
                MailDays
            );
            return;
        }
        GameRewardHelper.GrantAtHome(GameUtil.ConvertGoodsDataToGiftReward(rewards), GameRewardHelper.Tip_Event);
        refreshProgressReward?.Invoke();
    }
}
