namespace Zuvivi.Social;

// What the player's summary card needs.
public static partial class LocalDB
{
    [Pending] public static string fbID => "";
    [Pending] public static string appleID => "";
    [Pending] public static string googleID => "";
    [Pending] public static string firebaseID => "";
    [Pending] public static int loginReward7DayIdx => 0;
}
