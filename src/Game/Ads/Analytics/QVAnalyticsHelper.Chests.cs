namespace Zuvivi.Ads;

public static partial class QVAnalyticsHelper
{
    [Pending] public static void SendRewardChestEvent(string i_chestType, string i_step, string i_chestId, int i_chest_room_slot, int i_cooldown) { }
    [Pending] public static void TrackChestRoomInfo(string action) { }
}
