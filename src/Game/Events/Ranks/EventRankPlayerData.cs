namespace Zuvivi.Events;

/// <summary>A member of an event's leaderboard, and the cloud document of the player's own entry.</summary>
public sealed class EventRankPlayerData : ServerMessage
{
    public const string CollectionName = "event_rank_data";

    public string? uid;
    public string? name;
    public int score;
    public string? avatar;
    public string? groupid;
    public string? eventName;
    public string? updatetime;
    public string? responseTime;
    public bool isRobot;

    public static EventRankPlayerData Instance => GetMessage<EventRankPlayerData>(CollectionName)!;

    public static EventRankPlayerData Read(Dictionary<string, object?> values) =>
        new()
        {
            uid = RankJson.Text(values, "uid"),
            name = RankJson.Text(values, "name"),
            score = RankJson.Number(values, "score"),
            avatar = RankJson.Text(values, "avatar"),
            groupid = RankJson.Text(values, "groupid"),
            eventName = RankJson.Text(values, "eventName"),
            updatetime = RankJson.Text(values, "updatetime"),
            isRobot = RankJson.Flag(values, "isRobot"),
        };

    public override string GetMessageName() => CollectionName;

    public override void SendData(bool needNetwork = true)
    {
        if (EventRankManager.Instance.HasLeaderboard)
            base.SendData(needNetwork);
    }

    public override string GetSaveData() => Json.Write(EventRankManager.Instance.GetSaveCloudData());
}
