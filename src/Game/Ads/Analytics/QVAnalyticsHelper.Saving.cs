namespace Zuvivi.Ads;

public static partial class QVAnalyticsHelper
{
    /// <summary>Saving meets trouble of a kind.</summary>
    [Pending]
    public static void SendSaveEvent(string type)
    {
    }

    [Pending]
    public static void SendCustomEvent(string name)
    {
    }
}
