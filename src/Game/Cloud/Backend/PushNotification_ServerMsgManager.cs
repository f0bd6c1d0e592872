namespace Zuvivi.Cloud;

/// <summary>The cloud document of the reminders that the services are to send, one of each type.</summary>
[Pending]
public sealed class PushNotification_ServerMsgManager
{
    public static PushNotification_ServerMsgManager Instance => Session.Of<PushNotification_ServerMsgManager>();

    public void AddTask(string infoType, DateTime execTime, string title, string body)
    {
    }

    public void RemoveTask(string infoType)
    {
    }
}
