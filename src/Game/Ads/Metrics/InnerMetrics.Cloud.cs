namespace Zuvivi.Ads;

// What the cloud copy needs.
public static partial class InnerMetrics
{
    [Pending] public static void Debug_SetFirstSession(DateTime time) { }
}
