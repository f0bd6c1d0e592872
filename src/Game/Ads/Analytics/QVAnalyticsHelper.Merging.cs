/*
 * Accepts calls about merging, box opening and power changes and does nothing with them, as the
 * bodies are empty.
 */
namespace Zuvivi.Ads;

// What merging and opening report.
public static partial class QVAnalyticsHelper
{
    [Pending] public static void ia_analysis_action(string action, Dictionary<string, string> data) { }
    [Pending] public static void OpenBox_ReduceGem(string templateName, int originGem, int newGem) { }
    [Pending] public static void DrawnPowerChange(int from, int to, int delta) { }
}
