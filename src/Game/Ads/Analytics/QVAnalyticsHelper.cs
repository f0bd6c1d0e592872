namespace Zuvivi.Ads;

/// <summary>Sends the game's analytics events.</summary>
[Pending]
public static partial class QVAnalyticsHelper
{
    [Pending] public static void SendEventStars(string eventName, int stars) { }
    [Pending] public static void CumulativeAndDiamondInfo_Common(string action, bool isForNewcomers) { }

    /// <summary>An event whose texts are numbered.</summary>
    public static void TrackSimpleEvent(string name, params string[] descs)
    {
    }

    [Pending] public static void OnEnterCampSetUserPropertys() { }
    [Pending] public static void SendLoadFailedEvent(string levelID) { }
    [Pending] public static void SendLoadEvent(string type, int step) { }
    [Pending] public static void login_completed() { }
    [Pending] public static void save_user_attribute() { }
    [Pending] public static void CustomSendEvent(string name, Dictionary<string, object?>? data = null) { }

    [Pending] public static void TrackCurrencyChange(string currencyId, string symbol, string amount, string reason) { }
    [Pending] public static void TrackCurrencySet(string currencyId, string symbol, string amount, string reason) { }
}
