/*
 * Takes a score and drops it, because the body is empty.
 */
namespace Zuvivi.Ads;

public static partial class QVAnalyticsHelper
{
    [Pending] public static void Post_Score(int score) { }
}
