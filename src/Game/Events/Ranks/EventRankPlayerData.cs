namespace Zuvivi.Events;

/// <summary>The cloud document of the player's entry in an event's ranking.</summary>
[Pending]
public sealed partial class EventRankPlayerData : ServerMessage
{
    public const string CollectionName = "event_rank_data";

    public static EventRankPlayerData Instance => GetMessage<EventRankPlayerData>(CollectionName)!;

    public override string GetMessageName() => CollectionName;

    public override string GetSaveData() => "";
}
