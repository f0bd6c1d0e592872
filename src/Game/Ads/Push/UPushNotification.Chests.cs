namespace Zuvivi.Ads;

public static partial class UPushNotification
{
    /// <summary>No notification is scheduled for a victory chest.</summary>
    public static void SendPushBoxHomeTimeOver(int seconds)
    {
    }
}
