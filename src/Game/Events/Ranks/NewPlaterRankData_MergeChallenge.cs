namespace Zuvivi.Events;

/// <summary>The cloud record of the merge-challenge chart.</summary>
public sealed class NewPlaterRankData_MergeChallenge : ServerMessage
{
    public const string CollectionName = "new_player_rank_data_MergeChallenge";

    public static NewPlaterRankData_MergeChallenge Instance => GetMessage<NewPlaterRankData_MergeChallenge>(CollectionName)!;

    public override string GetMessageName() => CollectionName;

    public override string GetSaveData() => RisingOnTheChartsManager.Instance.GetSaveToCloudData(RankType.MergeChallenge);
}
