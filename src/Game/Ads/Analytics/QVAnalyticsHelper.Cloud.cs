namespace Zuvivi.Ads;

// What the cloud copy needs.
public static partial class QVAnalyticsHelper
{
    [Pending] public static void common_analysis(string name) { }
    [Pending] public static void AdjustEventTrack(string name) { }
    [Pending] public static void Anonymous_login(string label) { }
}
