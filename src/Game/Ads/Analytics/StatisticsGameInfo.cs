namespace Zuvivi.Ads;

/// <summary>The cloud document of how far each chain was discovered.</summary>
[Pending]
public sealed partial class StatisticsGameInfo : ServerMessage
{
    public const string CollectionName = "statistics_gameinfo";

    public static StatisticsGameInfo Instance => GetMessage<StatisticsGameInfo>(CollectionName)!;

    public override string GetMessageName() => CollectionName;

    public override string GetSaveData() => "";
}
