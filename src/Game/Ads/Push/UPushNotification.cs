namespace Zuvivi.Ads;

/// <summary>Notices that the player's computer shows while the game is closed.</summary>
[Pending]
public static partial class UPushNotification
{
    private const string Toggle = "local_notif_toggle";

    /// <summary>The player wants to be told.</summary>
    public static bool isLocalNotificationsOn
    {
        get => QVServices.GetDB.GetBool(Toggle, true);
        set => QVServices.GetDB.SetBool(Toggle, value);
    }

    /// <summary>Sets the notice for when energy will be full.</summary>
    public static void SendPushEnergyFull()
    {
    }
}
