namespace Zuvivi.Cloud;

/// <summary>The cloud document of the reminders that the services are to send, one of each type.</summary>
public sealed class PushNotification_ServerMsgManager : ServerMessage
{
    private const string CollectionName = "push_notification";

    private readonly OrderedDictionary<string, PushTask> pushInfo = [];

    // The services hold reminders. Without any left, the empty list is written once, which takes them back.
    private bool hasWritten;

    public static PushNotification_ServerMsgManager Instance => GetMessage<PushNotification_ServerMsgManager>(CollectionName)!;

    public override string GetMessageName() => CollectionName;

    /// <summary>Adds or replaces the reminder of a type. Title and body are translated already.</summary>
    public void AddTask(string infoType, DateTime execTime, string title, string body)
    {
        pushInfo[infoType] = new PushTask(infoType, TimeUtils.ToUtcTimeStr(execTime), title, body);
        SendPushNotificationInfo();
    }

    /// <summary>Takes a reminder back. One whose time has come, but for a second, stays: the services are about to tell it.</summary>
    public void RemoveTask(string infoType)
    {
        if (
            pushInfo.TryGetValue(infoType, out var task)
            && string.CompareOrdinal(task.execTime, TimeUtils.ToUtcTimeStr(TimeUtils.UtcNow.AddSeconds(1))) <= 0
        )
            return;
        if (pushInfo.Remove(infoType) || hasWritten && pushInfo.Count == 0)
            SendPushNotificationInfo();
    }

    public void SendPushNotificationInfo()
    {
        SendData();
        if (ServerManager.IsCanSend())
            hasWritten = pushInfo.Count > 0;
    }

    public string GetData() =>
        (hasWritten || pushInfo.Count > 0) && Player_BaseInfo.Instance.push_token is { Length: > 0 } token
            ? Json.Write(new Document([.. pushInfo.Values], token))
            : "";

    public override string GetSaveData() => GetData();

    public override void Parse(string jsonStr)
    {
        is_SyncData = true;
        if (IsEmptyText(jsonStr) || Json.Read<Document>(jsonStr) is not { token.Length: > 0, task: { } tasks })
            return;
        foreach (var task in tasks)
        {
            if (task is { infoType.Length: > 0 })
                pushInfo[task.infoType] = task;
        }
        hasWritten = pushInfo.Count > 0;
    }

    private sealed record PushTask(string infoType, string execTime, string title, string body);

    private sealed record Document(List<PushTask?>? task, string? token);
}
