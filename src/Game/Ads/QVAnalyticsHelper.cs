namespace Zuvivi.Ads;

/// <summary>Sends the game's analytics events.</summary>
[Pending]
public static partial class QVAnalyticsHelper
{
    /// <summary>An event whose texts are numbered.</summary>
    public static void TrackSimpleEvent(string name, params string[] descs)
    {
    }
}
