/*
 * Sends each error text to the session log and NorvikSdk, then to analytics. The public overloads
 * call Log, which abbreviates known phrases, and then Track, which drops repeats and stops at a
 * cap. An exception on that path is caught and handed to ReportSelf. The texts already sent are
 * kept in the State that Session supplies, so repeats are judged within that state.
 */
namespace Zuvivi.Foundation;

/// <summary>Error reporting. Each report goes to the logs, and once per message to analytics. It never throws.</summary>
public static partial class MyDebug
{
    private const int MostTexts = 101;
    /// <summary>
    /// Includes the "[EMsg]:" prefix where there is one, which leaves 93 characters for the message
    /// itself.
    /// </summary>
    private const int LongestText = 100;

    private static readonly (string Code, string Text)[] shortForms =
    [
        ("NJJSE", "JsonException: The JSON value could not be converted to"),
        ("CE", "Encountered a null instance in a DiscoveryChain where we expected to find an item. Chain: "),
    ];

    private static State My => Session.Of<State>();

    /// <summary>Reports a text, with or without analytics.</summary>
    public static void LogErrorSp(string? message, bool withLogEvent = true)
    {
        if (message is null)
            return;
        try
        {
            string shortened = Log(message);
            if (withLogEvent)
                Track(shortened, Cut("[EMsg]:" + shortened), []);
        }
        catch (Exception)
        {
            ReportSelf();
        }
    }

    /// <summary>Reports a text; analytics gets more texts with it.</summary>
    public static void LogErrorSp(string? message, string[] param)
    {
        if (message is null)
            return;
        try
        {
            string shortened = Log(message);
            Track(shortened, Cut("[EMsg]:" + shortened), param);
        }
        catch (Exception)
        {
            ReportSelf();
        }
    }

    /// <summary>Reports a caught exception.</summary>
    public static void LogErrorSp(Exception e, string? message) => LogErrorSp(e, message, []);

    public static void LogErrorSp(Exception e, string? message, string[] param)
    {
        if (message is null)
            return;
        try
        {
            // Log's shortened result isn't used here: analytics gets the message as passed, and
            // repeats are matched on it alone, so a second exception under the same message isn't
            // sent.
            Log(message, e);
            Track(message, Cut(message), [e.Message, .. param]);
        }
        catch (Exception)
        {
            ReportSelf();
        }
    }

    private static string Log(string message, Exception? e = null)
    {
        foreach (var (code, text) in shortForms)
            message = message.Replace(text, code, StringComparison.Ordinal);
        Session.Log.Error(e is null ? message : $"{message}\n{e}");
        NorvikSdk.LogError("[EMsg]:" + message);
        return message;
    }

    private static void Track(string known, string first, string[] more)
    {
        var texts = My.Reported;
        // Compares the uncut text, so two long messages that differ only after character 100 count
        // as two. After 101 distinct texts nothing more is sent.
        if (texts.Count >= MostTexts || texts.Contains(known))
            return;
        Telemetry.Track("GameLogError", [first, .. more]);
        // Added only after sending, so a text whose sending throws can be tried again.
        texts.Add(known);
    }

    private static void ReportSelf()
    {
        try
        {
            Telemetry.Track("GameLogError", ["SelfError"]);
        }
        catch (Exception error)
        {
            Session.Log.Error("The error channel itself fails: " + error.Message);
        }
    }

    private static string Cut(string text) => text.Length > LongestText ? text[..LongestText] : text;

    private sealed class State
    {
        public readonly HashSet<string> Reported = [];
    }
}
