namespace Zuvivi.Events;

/// <summary>The cloud record of the merge chart.</summary>
public sealed class NewPlaterRankData_Merge : ServerMessage
{
    public const string CollectionName = "new_player_rank_data_Merge";

    public static NewPlaterRankData_Merge Instance => GetMessage<NewPlaterRankData_Merge>(CollectionName)!;

    public override string GetMessageName() => CollectionName;

    public override string GetSaveData() => RisingOnTheChartsManager.Instance.GetSaveToCloudData(RankType.Merge);
}
