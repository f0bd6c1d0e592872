/*
 * Turns times into text for the screens and declares helpers for reward names and dialogs.
 */
namespace Zuvivi.Ui;

/// <summary>Times, texts and prices as the screens show them.</summary>
[Pending]
public static partial class UIUtil
{
    /// <summary>
    /// Days are written even when zero: 90 seconds give "0.00:01:30", and 90061 give "1.01:01:01".
    /// </summary>
    public static string GetFormatTime(TimeSpan timeSpan) => timeSpan.ToString(@"d\.hh\:mm\:ss");

    public static string GetFormatTime(int secondsLeft) => GetFormatTime(TimeSpan.FromSeconds(secondsLeft));

    [Pending] public static string IsRewardNameTemplate(string name) => name;
    [Pending] public static void ShowFeedbackDialog(string text) { }
    [Pending] public static void ShowUpdateTipDialog(Action okAction, bool force, Action cancelAction) { }
}
