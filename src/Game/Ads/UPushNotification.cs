namespace Zuvivi.Ads;

/// <summary>Reminders that reach the player outside the game.</summary>
public sealed partial class UPushNotification : SingletonClass<UPushNotification>
{
    /// <summary>Creatures fell asleep or woke. It needs no message on this computer.</summary>
    public void SendPushMonsterWakeUP()
    {
    }
}
