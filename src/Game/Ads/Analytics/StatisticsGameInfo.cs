namespace Zuvivi.Ads;

/// <summary>The cloud document that tells how far each main chain is discovered.</summary>
public sealed class StatisticsGameInfo : ServerMessage
{
    public const string CollectionName = "statistics_gameinfo";

    public static StatisticsGameInfo Instance => GetMessage<StatisticsGameInfo>(CollectionName)!;

    public override string GetMessageName() => CollectionName;

    public override string GetSaveData() =>
        Json.Write(new Dictionary<string, object?> { ["chain_max_lv"] = DiscoveryManager.GetChainMaxLvDict() });

    /// <summary>The document is never read back.</summary>
    public override void Request() { }
}
