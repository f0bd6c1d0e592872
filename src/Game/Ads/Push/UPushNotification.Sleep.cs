namespace Zuvivi.Ads;

public static partial class UPushNotification
{
    /// <summary>Creatures fell asleep or woke. Nobody needs a notice of that.</summary>
    public static void SendPushMonsterWakeUP()
    {
    }
}
