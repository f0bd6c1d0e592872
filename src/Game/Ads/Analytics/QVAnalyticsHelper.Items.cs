/*
 * Accepts calls about star tasks, quests, daily chests, store funnels, timed bundles and
 * challenges, and does nothing with them. The bodies are empty, so the arguments are dropped and
 * nothing is sent or returned.
 */
namespace Zuvivi.Ads;

public static partial class QVAnalyticsHelper
{
    [Pending] public static void StarTaskInfo(string action, string goalID) { }
    [Pending] public static void SendEventQuestEvent(string goalID) { }
    [Pending] public static void TrackDailyChest(string action) { }
    [Pending] public static void FlyADEvent_OpenUIPanel() { }
    [Pending] public static void SendStoreFunnelIAPEvent(string store, string type, string pack, string screen) { }
    [Pending] public static void SendTimedBundleEvent(string offerType, string step, string chestId, double cooldown) { }
    [Pending] public static void game_analysis_action(string action) { }
    [Pending] public static void SendChallengeFunnelEvent(string level, string step, float cooldown, bool optional) { }
}
