namespace Zuvivi.Ads;

public static partial class QVAnalyticsHelper
{
    [Pending] public static void SendTutorialEvent(string levelID, string tipID, int page) { }
    [Pending] public static void Tutorial_Complete() { }
}
