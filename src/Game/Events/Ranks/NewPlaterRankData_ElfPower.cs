namespace Zuvivi.Events;

/// <summary>The cloud record of the elf-power chart.</summary>
public sealed class NewPlaterRankData_ElfPower : ServerMessage
{
    public const string CollectionName = "new_player_rank_data_ElfPower";

    public static NewPlaterRankData_ElfPower Instance => GetMessage<NewPlaterRankData_ElfPower>(CollectionName)!;

    public override string GetMessageName() => CollectionName;

    public override string GetSaveData() => RisingOnTheChartsManager.Instance.GetSaveToCloudData(RankType.ElfPower);
}
