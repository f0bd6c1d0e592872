namespace Zuvivi.Ads;

public static partial class AdjustEvents
{
    [Pending] public static void OnLevelComplete(string levelID) { }
}
