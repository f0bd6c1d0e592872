namespace Zuvivi.Ads;

/// <summary>Listens for pushes of the publisher's services, which stand in for a push service. A push changes nothing in the game.</summary>
public sealed class CrossPlatformPushNotificationController : Component
{
    // The account of a push service; the local services need none.
    public string _IOSPushAppId = "";
    public string _AndroidPushAppId = "";
    public string _GoogleProjectNumber = "";

    public static void HandleNotification(string message, Dictionary<string, object?>? additionalData, bool isActive) =>
        Session.Log.Info($"Push received: {message} ({additionalData?.Count ?? 0} values, active: {isActive})");

    protected override void OnStarted() => NorvikSdkListener.OnReceiveNotificationData += Receive;

    protected override void OnDestroyed() => NorvikSdkListener.OnReceiveNotificationData -= Receive;

    private static void Receive(string message) => HandleNotification(message, null, Application.HasFocus);
}
